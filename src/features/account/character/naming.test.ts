/*
 * Tests that settling a name changes the player before the hero's look is renewed, and that the
 * creation screen still works when one figure fails to load.
 */
import { expect, test, vi } from "vitest";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DB } from "../../../config/DB.ts";
import { clock } from "../../../engine/Clock.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { current } from "../../../world/current.ts";
import { Game } from "../../testing/game.ts";
import { CreateNewRoleView } from "./CreateNewRoleCtrl.ts";
import { Naming } from "./naming.ts";

const game = new Game();

test("a newcomer is at once who she chooses to be", async () => {
  const { player } = game;
  const { main } = player.hero;
  // The check runs inside the call, so it proves the order: name and sex must already be in place
  // when the skin is asked for. It also shows that the blanks and the zero-width space typed below
  // are dropped.
  const changeSkin = vi.fn(() => expect([player.name, main.sex]).toEqual(["小萤", HeroSexEnum.Female]));
  current.world = { getMainHeroActor: () => ({ look: { changeSkin } }) } as never;
  const view = new CreateNewRoleView();
  const naming = new Naming(view);
  view.textInput_name.text = " 小\u200b萤 ";
  expect(await naming.settle(HeroSexEnum.Female, true)).toBe(true);
  // Taken back before the last check, so that a failure there leaves no false world for other
  // tests.
  current.world = undefined;
  expect(changeSkin).toHaveBeenCalledExactlyOnceWith(DB.HeroVocationJson.get(main.cid)!.skin);
});

test("a newcomer whose picture can't be had is chosen all the same", async () => {
  // The real loadSpine is taken before the spy replaces it; otherwise the mock would call itself.
  const { RES_NVZHU_SELECT_SEX_LIHUI_URL: woman, loadSpine } = ResourceMgr;
  const load = vi.spyOn(ResourceMgr, "loadSpine");
  load.mockImplementation((url) => (url === woman ? Promise.reject(new Error("404")) : loadSpine(url)));
  const { CreateNewRoleCtrl } = UI.UICtrlEnum;
  const view: CreateNewRoleView = await game.open(CreateNewRoleCtrl);
  await vi.waitFor(() => expect(view.img_maleSpineContainer.childCount).toBe(1));
  view.textInput_name.text = "小萤";
  // The boy steps forward first and blocks clicks meanwhile. Running the clock on lets his
  // animation stop, so that the press on the girl counts.
  clock.run(5000);
  await game.press(CreateNewRoleCtrl, "img_female");
  await game.press(CreateNewRoleCtrl, "btn_sure");
  await vi.waitFor(() => expect(game.view(CreateNewRoleCtrl)).toBeFalsy());
  expect([game.player.name, game.player.hero.main.sex]).toEqual(["小萤", HeroSexEnum.Female]);
});
