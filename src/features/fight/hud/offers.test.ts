/*
 * Sends three finds into a running fight screen and follows the popups they lead to. The cap is
 * offered first, then the coat, because the spare cap is passed over once its equal has been dealt
 * with. Closing the coat's popup leaves nothing on offer.
 */
import { expect, test } from "vitest";
import { E } from "../../../common/E.ts";
import { QuickUse } from "../../../common/names/QuickUse.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { QuickUseMgr } from "../../gear/bag/QuickUseMgr.ts";
import { heroServices } from "../../heroes/services.ts";
import { Game } from "../../testing/game.ts";

const game = new Game();
const POPUP = "QuickUsePopCtrl";
const [Cap, Coat] = [22001, 22002];

test("gear that was found in a fight is offered piece by piece, unless something better is worn by now", async () => {
  const { player } = game;
  // The value is dropped, as reading the getter is all that is wanted here, and it has to come
  // before the finds are announced.
  void QuickUseMgr.ins;
  heroServices.world = () => ({ actors: [], fight: { heroUids: [1], heroes: [] } }) as never;
  const [cap, spare, coat] = [Cap, Cap, Coat].map((cid) => player.item.create(cid, 1));
  // With equal base attack the spare is no improvement on the cap, which is why the second popup
  // names the coat.
  spare.equip!.baseAtt = cap.equip!.baseAtt;
  await game.open("CombatCtrl");
  for (const { uid } of [cap, spare, coat]) {
    E.event(QuickUse.Evt.GET_EQUIP_OR_ARTIFACT, undefined, [SpecialGachaType.Equip, uid]);
  }
  const offered = async () => (await game.see(POPUP)).lab_itemName.text;
  expect(await offered()).toBe(cap.getCfg()!.name);
  await game.press(POPUP, "img_bg");
  expect(await offered()).toBe(coat.getCfg()!.name);
  await game.press(POPUP, "btn_close");
  expect(game.view(POPUP)).toBeFalsy();
  heroServices.world = undefined;
});
