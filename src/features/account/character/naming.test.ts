import { expect, test, vi } from "vitest";
import { DB } from "../../../config/DB.ts";
import { HeroSexEnum } from "../../../model/hero/HeroSexEnum.ts";
import { current } from "../../../world/current.ts";
import { Game } from "../../testing/game.ts";
import { CreateNewRoleView } from "./CreateNewRoleCtrl.ts";
import { Naming } from "./naming.ts";

const game = new Game();

test("a newcomer is at once who she chooses to be", async () => {
  const { player } = game;
  const { main } = player.hero;
  const changeSkin = vi.fn(() => expect([player.name, main.sex]).toEqual(["小萤", HeroSexEnum.Female]));
  current.world = { getMainHeroActor: () => ({ look: { changeSkin } }) } as never;
  const view = new CreateNewRoleView();
  const naming = new Naming(view);
  view.textInput_name.text = " 小\u200b萤 ";
  expect(await naming.settle(HeroSexEnum.Female, true)).toBe(true);
  current.world = undefined;
  expect(changeSkin).toHaveBeenCalledExactlyOnceWith(DB.HeroVocationJson.get(main.cid)!.skin);
});
