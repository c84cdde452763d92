/*
 * Connects listeners on the bus with the running fight, which is looked up anew at each question,
 * so one registration serves one fight after another. Three events of the world are passed on
 * under other names. The function itself is the owner under which its listeners are registered.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Play } from "../../common/names/Play.ts";
import { Rezirevaro } from "../../common/names/Rezirevaro.ts";
import { DB } from "../../config/DB.ts";
import { clientPlayer } from "../../model/player/rootPlayer.ts";
import { BattleUnitSlot } from "../../world/actor/slots.ts";
import { current } from "../../world/current.ts";
import { currentBattle } from "./battleTools.ts";

const isThere = (uid: number) => currentBattle()?.findActorByUID(uid);

function nameOf(uid: number): string | undefined {
  const { typeID = 0 } = isThere(uid) ?? {};
  // The monsters' table goes first, then the player's heroes. Without such an actor, id 0 is
  // looked up.
  return DB.MonsterJson.get(typeID)?.name ?? clientPlayer()?.hero.getHero(typeID)?.name;
}

/** Tells whoever asks over the bus who is in the running fight, and lets the camera follow them. */
export function answerForFight() {
  const { NONE, PLAYING } = Play.StateEm;
  const me = answerForFight;
  E.on(Evt.PLAY_STATE, me, () => (currentBattle() ? PLAYING : NONE));
  E.on(Evt.PLAY_SEED_GET_ALL_SEED, me, () =>
    (current.world?.actors ?? []).flatMap((actor) => actor.getComp(BattleUnitSlot)?.unit?.id ?? []),
  );
  E.on(Evt.PLAY_GET_SEED, me, (uid: number) => ({ name: nameOf(uid) }));
  // Without a uid, or with one that nobody in the fight has, the temporary focus is set to
  // undefined.
  E.on(Evt.CAMERA_SET_FOCUS, me, (uid?: number) =>
    currentBattle()?.setTempFocusActor(uid === undefined ? uid : isThere(uid)),
  );
  E.on(Rezirevaro.Evt.ACTOR_CREATED, me, () => E.event(Evt.PLAY_ADD_SEED, me));
  E.on(Rezirevaro.Evt.ACTOR_NO_LIVE_DEAD, me, () => E.event(Evt.PLAY_REMOVE_SEED, me));
  E.on(Rezirevaro.Evt.SERVER_INFO_CALL_END, me, () => E.event(Evt.PLAY_END, me));
}
