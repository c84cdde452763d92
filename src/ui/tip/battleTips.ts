import { UI } from "../../common/names/UI.ts";
import { ResourceMgr } from "../../common/ResourceMgr.ts";
import { clock } from "../../engine/Clock.ts";
import type { FontClip } from "../../engine/controls/FontClip.ts";
import type { View } from "../../engine/controls/View.ts";
import type { Timeline } from "../../engine/scene/Timeline.ts";
import { BaseUiCtrl } from "../BaseUiCtrl.ts";
import {
  TipBattleInfoAddBuffUI,
  TipBattleInfoBuffPeriodicUI,
  TipBattleInfoCriticalUI,
  TipBattleInfoDefUI,
  TipBattleInfoDodgeUI,
  TipBattleInfoHealUI,
  TipBattleInfoNormalUI,
  TipBattleInfoSkillUI,
} from "../resui/Interface/tip.ts";
import { FloatingTipCtrl } from "./FloatingTipCtrl.ts";

/** Where whoever struck stands, seen from the unit. */
const TO_THE_LEFT = -1;
/** The scenes let the next tip come at this label. */
const POP_NEXT = "popNext";

/** Numbers that begin so near each other, and so soon after each other, would read as one. */
const NEAR = { width: 120, height: 34, ms: 400 };
const MOST_LINES = 6;

const begun: { x: number; y: number; at: number }[] = [];

/** A free line for a tip that begins at (x, y), or one above it. */
function freeLine(x: number, y: number): number {
  const { time } = clock;
  while (begun.length > 0 && Math.abs(time - begun[0].at) > NEAR.ms) begun.shift();
  const isTaken = (line: number) =>
    begun.some((other) => Math.abs(other.x - x) < NEAR.width && Math.abs(other.y - line) < NEAR.height);
  let free = y;
  for (let i = 0; i < MOST_LINES && isTaken(free); i++) free -= NEAR.height;
  begun.push({ x, y: free, at: time });
  return free;
}

/** A number or badge over a unit. Its flight is a timeline of its scene. */
abstract class BattleTipCtrl<V extends View = View> extends FloatingTipCtrl<V> {
  protected override readonly isDrawnApart = false;

  /** `paths` are the names of the timelines for a hit from the left and from the right. Numbers fly on with the blow. */
  constructor(
    scene: string,
    private readonly paths: readonly [fromLeft: string, fromRight: string] = ["ani1", "ani1"],
  ) {
    super(scene);
  }

  protected override setContent() {
    const clip = this.view!.node<FontClip>("fontClip_value");
    if (clip) clip.value = this.content;
  }

  protected tweenEff() {
    const view = this.view!;
    const [position, towards, offset] = this.param!;
    const x = position.x - offset[0];
    view.pos(x, freeLine(x, position.y - offset[1]));
    const path = view.node<Timeline>(this.paths[towards === TO_THE_LEFT ? 0 : 1]);
    if (!path) {
      this.popNextTip();
      view.removeFromParent();
      return;
    }
    path.offAll();
    path.on("label", (label: string) => label === POP_NEXT && this.popNextTip());
    path.on("complete", () => view.removeFromParent());
    path.play(0, false);
  }

  override onViewRemove() {
    for (const path of this.paths) this.view?.node<Timeline>(path)?.stop();
    super.onViewRemove();
  }
}

@BaseUiCtrl.bindView(TipBattleInfoNormalUI, UI.UICtrlEnum.TipBattleInfoNormalCtrl)
export class TipBattleInfoNormalCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoNormal", ["ani1", "ani2"]);
  }
}

@BaseUiCtrl.bindView(TipBattleInfoSkillUI, UI.UICtrlEnum.TipBattleInfoSkillCtrl)
export class TipBattleInfoSkillCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoSkill", ["ani2", "ani1"]);
  }
}

@BaseUiCtrl.bindView(TipBattleInfoCriticalUI, UI.UICtrlEnum.TipBattleInfoCriticalCtrl)
export class TipBattleInfoCriticalCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoCritical", ["ani1", "ani2"]);
  }
}

@BaseUiCtrl.bindView(TipBattleInfoBuffPeriodicUI, UI.UICtrlEnum.TipBattleInfoBuffPeriodicCtrl)
export class TipBattleInfoBuffPeriodicCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoBuffPeriodic");
  }
}

@BaseUiCtrl.bindView(TipBattleInfoHealUI, UI.UICtrlEnum.TipBattleInfoHealCtrl)
export class TipBattleInfoHealCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoHeal");
  }
}

@BaseUiCtrl.bindView(TipBattleInfoDefUI, UI.UICtrlEnum.TipBattleInfoDefCtrl)
export class TipBattleInfoDefCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoDef");
  }
}

@BaseUiCtrl.bindView(TipBattleInfoDodgeUI, UI.UICtrlEnum.TipBattleInfoDodgeCtrl)
export class TipBattleInfoDodgeCtrl extends BattleTipCtrl {
  constructor() {
    super("TipBattleInfoDodge");
  }
}

/** Shows the icon of a state that a unit gains. */
@BaseUiCtrl.bindView(TipBattleInfoAddBuffUI, UI.UICtrlEnum.TipBattleInfoAddBuffCtrl)
export class TipBattleInfoAddBuffCtrl extends BattleTipCtrl<TipBattleInfoAddBuffUI> {
  constructor() {
    super("TipBattleInfoAddBuff");
  }

  protected override setContent() {
    const isPositive = this.param![3];
    this.view!.img_bg.skin = `res/comp/${isPositive ? "buff" : "debuff"}_bg.png`;
    this.view!.img_buffIcon.skin = `${ResourceMgr.RES_ICON_PATH}buffStateChange/${this.content}.png`;
  }
}
