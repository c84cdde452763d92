/*
 * Shows the picture, name and description of an NPC or a hero for five seconds or until the player
 * skips it. The parameters carry the kind of actor, its id and an optional callback. The timer and
 * the button both end in finish, which closes the window and then runs the callback or raises
 * NPC_CONTINUE_CHAT. A long description begins to scroll once the opening animation is complete.
 */
import { E } from "../../../common/E.ts";
import { labelFormat } from "../../../common/labelFormat.ts";
import { Npc } from "../../../common/names/Npc.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DBC } from "../../../config/DBC.ts";
import { clock } from "../../../engine/Clock.ts";
import { Label } from "../../../engine/controls/Label.ts";
import type { Sprite } from "../../../engine/controls/Sprite.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { CharacterInfoUI } from "../../../ui/resui/Interface/rezirevaro.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { portraitUrl } from "../portraits.ts";

const SHOWN_MS = 5000;
/** Pixels a frame. */
const SCROLL = 3;

interface Card {
  pic: string;
  name: string;
  text: string;
}

/**
 * An NPC missing from the monster table is looked up among the heroes, like the other kinds. If
 * that fails too, nothing is filled in, but the window still runs its time.
 */
function cardOf(kind: ActorType, cid: number): Card | undefined {
  const npc = kind === ActorType.NPC ? DBC.monster.get(cid) : undefined;
  if (npc) return { pic: npc.pic, name: npc.name, text: npc.description };
  const hero = DBC.heroVocation.get(cid);
  return hero && { pic: hero.pic, name: hero.nickName, text: hero.appearDesc };
}

export class CharacterInfoView extends CharacterInfoUI {}

/** Presents somebody for a moment, large. What follows is given to it, else the running talk goes on. */
@BaseUiCtrl.bindView(CharacterInfoView, UI.UICtrlEnum.CharacterInfoCtrl)
export class CharacterInfoCtrl extends BaseUiCtrl<CharacterInfoView, "CharacterInfoCtrl"> {
  private next?: () => void = undefined;
  private scrolled?: Sprite = undefined;

  constructor() {
    super();
    this.addUrl("resui/Interface/rezirevaro/CharacterInfo.json");
    this.addUrl("res/atlas/res/rezirevaro/characterInfo.atlas");
  }

  override create() {
    super.create();
    const view = this.view!;
    view.btn_skip.on("click", this.finish, this);
    view.In.on("complete", () => clock.everyFrame(this, this.scroll));
  }

  override onViewDisplay() {
    super.onViewDisplay();
    const [kind, cid, next] = this.params!;
    this.next = next;
    const view = this.view!;
    const card = cardOf(kind, cid);
    if (card) this.show(card);
    view.In.play();
    for (const part of [view.shang1, view.xia1, view.jiantou]) part.play(0, true);
    clock.once(SHOWN_MS, this, this.finish);
  }

  private show({ pic, name, text }: Card) {
    const { img_lihui, rich_name, lab_desc } = this.view!;
    img_lihui.skin = portraitUrl(pic);
    rich_name.innerHTML = name;
    const line = lab_desc.parent!;
    // The label of the scene only lends its size, colour and height. It is hidden, and a formatted
    // copy is put into the same parent to be moved.
    const { fontSize, color, y } = lab_desc;
    lab_desc.visible = false;
    this.scrolled = labelFormat(Object.assign(new Label(text), { fontSize, color }));
    line.addChild(this.scrolled).pos(0, y);
  }

  /** What is longer than its line runs through it. */
  private scroll() {
    const { scrolled } = this;
    if (!scrolled || scrolled.width <= scrolled.parent!.width) return;
    scrolled.x -= SCROLL;
    // The text starts again once it has left wholly on the left: one 600 wide reaches -603 after
    // 201 frames and jumps back to 0.
    if (-scrolled.x > scrolled.width) scrolled.x = 0;
  }

  private finish() {
    // Copied first, because onViewRemove clears the field and closing may run it at once.
    const { next } = this;
    RV.UI.close(CharacterInfoCtrl);
    if (next) next();
    else E.event(Npc.Evt.NPC_CONTINUE_CHAT, this);
  }

  override onViewRemove() {
    super.onViewRemove();
    // Ends the scrolling and the timer. After a skip the timer would otherwise call finish a
    // second time.
    clock.clearAll(this);
    this.next = this.scrolled = undefined;
  }
}
