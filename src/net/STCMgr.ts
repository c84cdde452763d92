/*
 * Subscribes to the server's pushes and passes them on as game events, notices and calls to
 * services. registNotify sets up the handlers and then asks the source to release what it held
 * back since the login; from there each push runs straight through its handler. Plain pushes are
 * listed in EVENTS, while those that need more than one event have handlers of their own.
 * offNotify ends only part of the subscriptions, and a later registNotify brings them back.
 */
import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { BigWorld } from "../common/names/BigWorld.ts";
import { Chat } from "../common/names/Chat.ts";
import { Friend } from "../common/names/Friend.ts";
import { Guide } from "../common/names/Guide.ts";
import { Role } from "../common/names/Role.ts";
import { UI } from "../common/names/UI.ts";
import { UiIndex } from "../common/names/UiIndex.ts";
import { DB, Lang } from "../config/DB.ts";
import type { ItemSpec } from "../config/schema.ts";
import type { Player } from "../model/player/Player.ts";

/** What services above do at a push, beside the events. They put themselves here. */
export const pushServices: {
  /** Looks for unread mail. */
  email?: () => void;
  /** A new day has begun. */
  readonly dayReset: (() => void)[];
} = { dayReset: [] };

/** Pushes that become events, with the push's data. Those marked are heard only while the root screen stands. */
const EVENTS: [push: string, event: string, whileMain?: boolean][] = [
  ["WorldChat", Chat.Evt.UPDATE_WORLD_CHAT, true],
  ["PrivateChat", Chat.Evt.REVISE_CHAT_RECORD, true],
  ["GuildChat", Chat.Evt.UPDATE_GUILD_CHAT, true],
  ["AgreeFriend", Friend.Evt.PUSH_ADD_FRIEND],
  ["DelFriend", Friend.Evt.PUSH_CHLEAR_FRIEND],
  ["Flowers", Friend.Evt.PUSH_FLOWERS],
  ["NewFriend", Friend.Evt.PUSH_APPLY_FRIEND],
  ["UpdateGuide", Guide.Evt.SERVER_TO_CLIENT_UPDATE],
  ["WorldBossPlayer", Evt.WORLD_BOSS_PLAYER, true],
  ["WorldBossPk", Evt.WORLD_BOSS_PLAYER_PK, true],
  ["WorldBossRanking", Evt.WORLD_BOSS_PLAYER_RANK, true],
  ["WorldBossBorn", Evt.WORLD_BOSS_BORN, true],
  ["WorldBossDead", Evt.WORLD_BOSS_DEAD, true],
  ["OtherPlayer", Evt.OTHER_PLAYER],
  ["SecretWorldPlayer", BigWorld.Evt.PLAYER_INTO_WORLD, true],
  ["HistoricalRemainsOver", BigWorld.Evt.REMAINS_OVER, true],
  ["LeaveHistoricalRemains", BigWorld.Evt.LEAVE_REMAINS, true],
  ["OccupyHistoricalRemains", BigWorld.Evt.OCCUPY_REMAINS, true],
  ["SecretWorldPk", Evt.SECRET_WORLD_PLAYER_PK, true],
  ["HistoricalRemainsRefresh", BigWorld.Evt.REFRESH_REMAINS, true],
  ["UpdateTask", Guide.Evt.UPDATE_TASK_DATAS],
  ["CreateHero", Role.Evt.HERO_CREATE_UPDATE],
];

/** Where pushes come from. */
interface PushSource {
  /**
   * Read when a push arrives, not at registration, so a handler gets the player of that moment.
   */
  readonly player: Player;
  onPushNotify(type: string, callback: (data: any) => void): void;
  offPushNotify(type: string): void;
  /** All that has come before anybody listened may come now. */
  handOverPushes(): void;
}

/** Turns what the server pushes into events. */
export class STCMgr {
  constructor(private readonly net: PushSource) {}

  /** Hears all pushes, each once. */
  registNotify() {
    const { net } = this;
    // Dropping first keeps a second registNotify from doubling the handlers. It also drops
    // listeners that others added for the same push, so those must subscribe after registNotify.
    const hear = (push: string, heard: (data: any) => void) => {
      net.offPushNotify(push);
      net.onPushNotify(push, heard);
    };
    // The mail service is optional, and the popup event is raised with or without it.
    hear("NewMail", () => {
      pushServices.email?.();
      E.event(UiIndex.Evt.SHOW_QUICKLY_POP, this, [UiIndex.PopEm.EMAIL, true, UI.UICtrlEnum.EmailCtrl]);
    });
    hear("MailedItems", (items) => this.tell("mailed_items", items));
    hear("WaitingItems", (items) => this.tell("waiting_items", items));
    // The player's own reset comes first, so the services start from a player who is already in
    // the new day. They run in the order in which they were added, and one that throws stops those
    // after it.
    hear("DayReset", (time: number) => {
      net.player.onLine.dayReset(time);
      for (const begin of pushServices.dayReset) begin();
    });
    // The data is wrapped in a list, so data that is an array itself still stays one element.
    for (const [push, event] of EVENTS) hear(push, (data) => E.event(event, this, [data]));
    // Stays last: a push released before its handler stands would find no listener and be lost.
    // NetMgr also waits for a microtask, so listeners added right after this call hear the early
    // pushes too.
    net.handOverPushes();
  }

  /**
   * Two items give one notice such as "A x3、B x1". An item whose cid has no row in the table
   * doesn't throw.
   */
  private tell(text: "mailed_items" | "waiting_items", items: readonly ItemSpec[]) {
    const names = items.map(({ cid, count }) => `${DB.ItemJson.get(cid)?.name} x${count}`);
    E.event(Evt.TIP_NOTICE, this, [Lang(text, names.join("、"))]);
  }

  offNotify() {
    this.net.offPushNotify("NewMail");
    // Unmarked pushes such as UpdateTask or CreateHero go on being heard, as do DayReset and the
    // two item notices.
    for (const [push, , whileMain] of EVENTS) if (whileMain) this.net.offPushNotify(push);
  }
}
