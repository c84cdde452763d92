import { InteractiveTypeEm, playAnimType } from "../../../../common/names/Rezirevaro.ts";
import type { View } from "../../../../engine/controls/View.ts";
import { CellCtrl } from "../../../../ui/CellCtrl.ts";
import { Interactive_UIUI } from "../../../../ui/resui/Interface.ts";

const { talk, ruin, sigh, interactive } = InteractiveTypeEm;

type Movement = Exclude<keyof Interactive_UIUI, keyof View>;

/** Image of a kind with the timelines that show and hide it. */
const kinds: { readonly [K in InteractiveTypeEm]?: readonly [image: string, show: Movement, hide: Movement] } = {
  [talk]: ["talk", "Jiaoliuxianshi", "Jiaoliuyincang"],
  [ruin]: ["ruin", "Pohuaixianshi", "Pohuayincang"],
  [sigh]: ["sigh", "Tanhaoxianshi", "Tanhaoyincang"],
  [interactive]: ["interactive", "Hudongxianshi", "Hudongyincang"],
};

/** The sign on the button for what stands next to the hero. */
export class Interactive_UIView extends Interactive_UIUI {
  override control = new Interactive_UICtrl(this);
}

export class Interactive_UICtrl extends CellCtrl<Interactive_UIView> {
  private kind = InteractiveTypeEm.null;
  private phase = playAnimType.null;

  constructor(view: Interactive_UIView) {
    super(view);
    // The box around it takes the finger.
    view.mouseEnabled = false;
    for (const [, , hide] of Object.values(kinds)) {
      view[hide].on("complete", () => void view.destroy());
    }
  }

  /** Pops in, stands, or pops out and is gone. */
  setData(kind: InteractiveTypeEm, phase: playAnimType) {
    if (kind === this.kind && phase === this.phase) return;
    this.kind = kind;
    this.phase = phase;
    const view = this.view!;
    for (const [image, show, hide] of Object.values(kinds)) {
      view.childByName(image)!.visible = false;
      view[show].stop();
      view[hide].stop();
    }
    const shown = kinds[kind];
    if (!shown) return;
    const [image, show, hide] = shown;
    view.childByName(image)!.visible = true;
    if (phase === playAnimType.show) view[show].play();
    else if (phase === playAnimType.hide) view[hide].play();
  }
}
