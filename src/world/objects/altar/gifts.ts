import { E } from "../../../common/E.ts";
import { FunJump } from "../../../common/names/FunJump.ts";
import { HandCtrlShowBtn, SkillShowType } from "../../../common/names/Skill.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask } from "../../../ui/refusal.ts";
import type { World } from "../../World.ts";
import { stageOf } from "../stage.ts";
import { AltarFuncTypeEm } from "./AltarFuncTypeEm.ts";

type Altar = Row<"altar">;

const { GetSkillCtrl } = UI.UICtrlEnum;

/** Moves that heroes learn once for all, as the server keeps them. */
const moves = new Map([
  [AltarFuncTypeEm.HandJump, { key: "HandControlJumpState", button: HandCtrlShowBtn.Jump }],
  [AltarFuncTypeEm.HandRush, { key: "HandControlDushState", button: HandCtrlShowBtn.Dash }],
]);

const show = (kind: SkillShowType, what: number) =>
  RV.UI.getClassByName(GetSkillCtrl) && RV.UI.open(GetSkillCtrl, null, [kind, what]);

/** Whether an altar still has its gift. Nothing for altars without one. */
export function hasGift({ funcType, funcParam }: Altar): boolean | undefined {
  const player = clientPlayer();
  const move = moves.get(funcType);
  if (move) return player?.set.specialData[move.key] !== "1";
  if (funcType !== AltarFuncTypeEm.SkillActive) return undefined;
  const skill = Number(funcParam);
  const isKnown = (uid: number) =>
    Object.values(player!.hero.getHero(uid)!.skill.skills).some(({ cid, level }) => cid === skill && level > 0);
  return player !== undefined && !player.hero.getHerosUids().some(isKnown);
}

/** The altar opens and gives what it has. */
export async function giveGift(world: World, { funcType, funcParam }: Altar) {
  const move = moves.get(funcType);
  if (move) {
    if (await ask(NetMgr.inst.rpc.player.setSpecialData(move.key, "1"))) show(SkillShowType.HandCtrl, move.button);
  } else if (funcType === AltarFuncTypeEm.SkillActive) await teach(world, Number(funcParam));
}

/** The hero whose vocation knows the skill learns it, and can use it at once. */
async function teach(world: World, skill: number) {
  let slot = -1;
  let vocation = 0;
  DB.HeroVocationJson.foreach(({ id, skills }) => {
    slot = skills.indexOf(skill);
    vocation = id;
    return slot < 0;
  });
  const hero = slot < 0 ? undefined : clientPlayer()?.hero.getHeroByCid(vocation);
  if (!hero || !(await ask(NetMgr.inst.rpc.skill.levelup(hero.uid, slot)))) return;
  show(SkillShowType.SKill, skill);
  if (world.running) stageOf(world)?.battleShared.renewSkills(hero.uid);
}

/** Leads to the screen that the altar stands for. */
export function openFunction({ funcType, funcParam }: Altar) {
  const jump = funcType === AltarFuncTypeEm.FuncUiJump ? Number(funcParam) : 0;
  if (jump) E.event(FunJump.Evt.FUNCTION_JUMP, openFunction, [[jump]]);
}
