import { E } from "../../../common/E.ts";
import { Npc } from "../../../common/names/Npc.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { random } from "../../../common/random.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Node } from "../../../engine/Node.ts";
import { stage } from "../../../engine/Stage.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorType } from "../../../world/actor/ActorType.ts";
import { current } from "../../../world/current.ts";
import { worldServices } from "../../../world/services.ts";
import { ExperiencedMgr } from "../log/ExperiencedMgr.ts";
import { chattedIds, clearChattedIds, recordChattedId } from "./chatted.ts";

const { NpcChatCtrl, CharacterInfoCtrl } = UI.UICtrlEnum;
const { ShowType, RoleType } = Npc;

/** Whose card a line shows, and when. */
export function getShowInfoByChatId(chat: number): [show: Npc.ShowType, role: Npc.RoleType, cid: number] {
  const [show = 0, role = 0, cid = 0] = (DBC.npcChat.get(chat)?.appearShow || "").split(":").map(Number);
  return [show, role, cid];
}

const cardOf = (role: Npc.RoleType) => (role === RoleType.NPC ? ActorType.NPC : ActorType.Hero);

/** What somebody says: what the main quest asks of him, else whatever comes to his mind. */
function chatOf(npc?: Actor, asked?: number): number | undefined {
  const ofQuest = ExperiencedMgr.inst.onGetNpcChatId(npc?.typeID ?? 0);
  if (ofQuest) return ofQuest;
  const own = npc ? (DBC.monster.get(npc.typeID)?.chatId ?? []) : [];
  return npc ? own[Math.floor(random() * own.length)] : asked;
}

/** Begins every talk. */
export class NpcChatMgr {
  private static _ins?: NpcChatMgr;
  static get ins(): NpcChatMgr {
    return (NpcChatMgr._ins ??= new NpcChatMgr());
  }

  readonly chattedIds = chattedIds;
  readonly recordChattedId = recordChattedId;
  readonly clearChattedIds = clearChattedIds;

  private constructor() {
    // The layers of the other screens are hidden during a talk.
    E.on(Npc.Evt.ROLE_APPEAR_SHOW, this, (role: Npc.RoleType, cid: number) =>
      RV.UI.open(CharacterInfoCtrl, stage, [cardOf(role), cid]),
    );
    worldServices.npcChat = {
      openNPCChatView: NpcChatMgr.openNPCChatView,
      recordChattedId,
      chattedIds,
      clearChattedIds,
    };
  }

  /**
   * Begins a talk with somebody, or the one that begins with the line `chatId`. Answers whether anything has opened: while
   * one talk runs there is no other.
   */
  static openNPCChatView(this: void, npc?: Actor, chatId?: number, parent: Node = stage, isFocused = true): boolean {
    const chat = chatOf(npc, chatId);
    if (!chat || !DBC.npcChat.get(chat)) {
      console.warn(`Nobody knows what to say: ${npc?.typeID}, ${chatId}`);
      return false;
    }
    if ([NpcChatCtrl, CharacterInfoCtrl].some((id) => RV.UI.get(id)?.isOpen)) return false;
    const [show, role, cid] = getShowInfoByChatId(chat);
    if (npc) lookAtEachOther(npc);
    if (show === ShowType.ChatBefore)
      RV.UI.open(CharacterInfoCtrl, parent, [
        cardOf(role),
        cid,
        () => RV.UI.open(NpcChatCtrl, parent, [npc, chat, isFocused]),
      ]);
    else RV.UI.open(NpcChatCtrl, parent, [npc, chat, isFocused]);
    return true;
  }
}

function lookAtEachOther(npc: Actor) {
  const hero = current.world?.getMainHeroActor();
  if (!hero) return;
  hero.faceTo(npc);
  npc.faceTo(hero);
}
