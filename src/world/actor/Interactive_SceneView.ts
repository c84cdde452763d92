/*
 * Shows one of four pictures and runs its timelines through appearing, swaying and hiding.
 * `setData` starts each phase, called from outside, by a message through `onTold`, or by itself
 * once the appearing has ended.
 */
import { Listening } from "../../common/Listening.ts";
import { InteractiveTypeEm, playAnimType, Rezirevaro } from "../../common/names/Rezirevaro.ts";
import type { Timeline } from "../../engine/scene/Timeline.ts";
import { Interactive_SceneUI } from "../../ui/resui/Interface.ts";

const { talk, ruin, sigh, interactive } = InteractiveTypeEm;

/** Image of a kind, and how its timelines begin. */
const pictures: { readonly [K in InteractiveTypeEm]?: readonly [image: string, timelines: string] } = {
  [talk]: ["jiaoliu", "Jiaoliu"],
  [ruin]: ["pohuai", "Pohuai"],
  [sigh]: ["tanhao", "Tanhao"],
  [interactive]: ["hudong", "Hudong"],
};

/** Floats over people and things that the hero can turn to. */
export class Interactive_SceneView extends Interactive_SceneUI {
  private kind = InteractiveTypeEm.null;
  private state = playAnimType.null;
  private readonly listening = new Listening<Interactive_SceneView>(this);

  constructor() {
    super();
    this.listening.on(Rezirevaro.Evt.SCENE_INTERACTIVE_BTN, this.onTold);
    // Ends the listening along with the view, so that no later message reaches destroyed nodes.
    this.once("destroyed", () => this.listening.end());
  }

  /** Pops up, sways, or goes. */
  setData(kind: InteractiveTypeEm, state: playAnimType) {
    // Kinds without a picture, such as `null`, change nothing.
    const names = pictures[kind];
    if (!names) return;
    const [image, timelines] = names;
    const shown = this.node<Timeline>(`${timelines}xianshi`);
    const sustained = this.node<Timeline>(`${timelines}chixu`);
    const hidden = this.node<Timeline>(`${timelines}yincang`);
    if (!shown || !sustained || !hidden) return;
    // Whichever phase still runs must stop, since only one of the three may play at a time.
    for (const timeline of [shown, sustained, hidden]) timeline.stop();
    this.kind = kind;
    this.state = state;
    this.node(image).visible = true;
    if (state === playAnimType.hide) hidden.play();
    else if (state === playAnimType.sustain) sustained.play(0, true);
    else {
      // The state is checked again on completion: if hiding was asked for meanwhile, swaying must
      // not bring the picture back.
      shown.once("complete", () => this.state === playAnimType.show && this.setData(kind, playAnimType.sustain));
      shown.play();
    }
  }

  private onTold(kind: InteractiveTypeEm, state: playAnimType) {
    // Messages concern only the kind shown now, and once hiding has begun only a direct `setData`
    // starts another phase.
    if (kind === this.kind && this.state !== playAnimType.hide) this.setData(kind, state);
  }
}
