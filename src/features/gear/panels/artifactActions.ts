/*
 * Carries out what the buttons on artifact panels announce. The handlers are registered when the
 * module loads, all under one shared owner. Taking off and moving wait for the server's answer
 * before they send events that close panels and refresh screens. Putting on takes several steps
 * that share choice: beginChoice resets it, selectHero records the hero and renews the buttons,
 * and absorb acts on it.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Artifact } from "../../../common/names/Artifact.ts";
import { Role } from "../../../common/names/Role.ts";
import { UI } from "../../../common/names/UI.ts";
import { RV } from "../../../common/RV.ts";
import { Lang } from "../../../config/DB.ts";
import type { Artifacts } from "../../../model/artifacts/Artifacts.ts";
import { clientPlayer } from "../../../model/player/rootPlayer.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { openScreen } from "../../../ui/openScreen.ts";
import { ask } from "../../../ui/refusal.ts";
import { HeroMgr } from "../../heroes/HeroMgr.ts";
import { getHeros, heroOf } from "../../heroes/heroes.ts";
import { putOnArtifact } from "../artifacts/putOnArtifact.ts";
import { getArtifactOwnwerUID, getArtifactsSlot, getSlotByType } from "../artifacts/worn.ts";
import type { PanelButton } from "./panel.ts";

const { ArtifactsInsteadBagCtrl, ArtifactsLevelUpCtrl, ArtifactsStarUpCtrl } = UI.UICtrlEnum;

/**
 * E takes an object as listener and sender, which elsewhere is a controller. This module has none,
 * so this object fills the role.
 */
const owner = {};

const notice = (text: string) => E.event(Evt.TIP_NOTICE, owner, [text]);

function close(...screens: UI.UICtrlEnum[]) {
  for (const id of screens) if (RV.UI.getClassByName(id)) RV.UI.close(id);
}

async function putOff({ uid }: Artifacts) {
  const heroUid = getArtifactOwnwerUID(uid);
  if (heroUid === undefined) return;
  const { artifacts } = clientPlayer()!;
  // Either measure is enough to refuse: with a limit of 50, a bag of 50 entries is full even if
  // checkBagSpace still finds room.
  const isFull = artifacts.bagDict.size >= GG.Setting.ARTIFACTSBAG_LIMITNUM || !artifacts.checkBagSpace(1);
  if (isFull) return notice(Lang("artifacts_bagfull"));
  if (!(await ask(NetMgr.inst.rpc.artifacts.putoff(heroUid, getArtifactsSlot(heroUid, uid)!)))) return;
  HeroMgr.refreshBattlePower();
  HeroMgr.ins.updateHeroFightScore();
  // Sent without a kind, the event closes the panels, since PanelHost.show finds no builder.
  // UI_TIP_SHOW is used the same way below.
  E.event(Evt.UI_NEW_TIP_SHOW, owner);
  E.event(Evt.ARTIFACTS_UPDATE_EQUIPED_CIDLIST, owner, [0]);
  E.event(Artifact.Evt.REFRESH_MAIN_INFOS, owner);
  E.event(Artifact.Evt.CLOSE_INFOS_VIEW, owner);
  close(ArtifactsLevelUpCtrl, ArtifactsStarUpCtrl);
}

/** Between the bag and the warehouse. */
const move = (toWarehouse: boolean) => async (artifact: Artifacts) => {
  const { artifacts } = clientPlayer()!;
  const hasRoom = toWarehouse ? artifacts.checkWarehouseSpace(1) : artifacts.checkBagSpace(1);
  if (!hasRoom) return notice(Lang(toWarehouse ? "warehost" : "bag") + Lang("full"));
  // On a refusal the panel stays open and the bag isn't refreshed.
  if (!(await ask(NetMgr.inst.rpc.artifacts.warehouse([artifact.uid], toWarehouse)))) return;
  E.event(Evt.UI_TIP_SHOW, owner);
  E.event(Evt.ARTIFACTS_UPDATEBAG, owner);
};

/** The screens for levels and stars take each other's place. */
const grow = (screen: UI.UICtrlEnum, other: UI.UICtrlEnum) => (artifact: Artifacts) => {
  E.event(Artifact.Evt.SHOW_RING_BTNS, owner, [false]);
  close(other);
  openScreen(screen, [artifact], null, E.get(Role.Evt.GET_MAINVIEW_INFOS_CONTAINER, owner));
};

function replace({ uid }: Artifacts) {
  const heroUid = getArtifactOwnwerUID(uid);
  if (heroUid === undefined) return;
  close(ArtifactsLevelUpCtrl, ArtifactsStarUpCtrl);
  E.event(Evt.UI_NEW_TIP_SHOW, owner);
  // The slot is taken to exist because heroUid was found through the same artifact.
  openScreen(ArtifactsInsteadBagCtrl, [heroUid, getArtifactsSlot(heroUid, uid)!]);
}

/** The artifact of the latest panel, and the hero who has been chosen to wear it. */
const choice: { artifact?: Artifacts; heroUid: number } = { heroUid: 0 };

export function beginChoice(artifact: Artifacts) {
  // Setting heroUid back to 0 matters: otherwise selectHero would take the hero of the last choice
  // for a repeat and leave the new panel's buttons as they were.
  Object.assign(choice, { artifact, heroUid: 0 });
}

function selectHero(heroUid: number) {
  const { artifact } = choice;
  if (!artifact || heroUid === choice.heroUid) return;
  choice.heroUid = heroUid;
  const [isTaken] = getSlotByType(heroUid);
  // Both names for the second button send the same event. The name only tells the player what to
  // expect; absorb looks the slot up again and decides by itself.
  const buttons: PanelButton[] = [
    { name: "put_in", evt: Artifact.Evt.PUT_IN_WAREHOST, artifact },
    { name: isTaken ? "replace" : "absorb", evt: Artifact.Evt.OPEN_ABSORB_VIEW, artifact },
  ];
  E.event(Evt.UI_TIP_BTNS_REFRESH, owner, [buttons]);
}

/** Puts it on the chosen hero. Where a place is taken, the player says what makes way. */
function absorb(artifact: Artifacts) {
  const vocation = artifact.getCfg()?.vocation;
  // Without a vocation any hero will do. With vocation 3, the player must have a hero whose cid is
  // 3, or the panel closes with a notice.
  if (!getHeros().some(({ cid }) => !vocation || cid === vocation)) {
    E.event(Evt.UI_TIP_SHOW, owner);
    return notice(Lang("artifact_noheroabsorb"));
  }
  const hero = heroOf(choice.heroUid);
  // The panel stays open here, so the player can still pick a hero and press again.
  if (!hero) return notice(Lang("select_hero"));
  const [isTaken, slot] = getSlotByType(hero.uid);
  // A missing slot goes the same way as a taken one, so putOnArtifact is never called without a
  // slot.
  if (isTaken || !slot) return E.event(Artifact.Evt.OPEN_REPLACE_BAG, owner, [hero.uid, artifact.uid]);
  // The panels close at once, without waiting for putOnArtifact to finish.
  E.event(Evt.UI_TIP_SHOW, owner);
  void putOnArtifact(artifact, hero, slot);
}

// What the buttons on artifact panels do. However many panels show an artifact, a press counts once.
E.on(Artifact.Evt.PUTOFF, owner, putOff);
E.on(Artifact.Evt.INSTEAD, owner, replace);
E.on(Artifact.Evt.OPEN_STARUP_VIEW, owner, grow(ArtifactsStarUpCtrl, ArtifactsLevelUpCtrl));
E.on(Artifact.Evt.OPEN_LEVELUP_VIEW, owner, grow(ArtifactsLevelUpCtrl, ArtifactsStarUpCtrl));
E.on(Artifact.Evt.PUT_IN_WAREHOST, owner, move(true));
E.on(Artifact.Evt.PUT_OUT_WAREHOST, owner, move(false));
E.on(Artifact.Evt.SELECT_HERO_UID, owner, selectHero);
E.on(Artifact.Evt.OPEN_ABSORB_VIEW, owner, absorb);
