/*
 * Checks how renewQuests carries progress over when the row of a running quest has changed or is
 * gone.
 */
import { expect, test } from "vitest";
import { newProgress } from "../../src/model/quest/questRecords.ts";
import { GuideFinishType } from "../../src/model/quest/questTypes.ts";
import { heroTables, newPlayer } from "../../src/model/testing/heroTables.ts";
import { installTables } from "../../src/model/testing/tables.ts";
import { renewQuests } from "./quests.ts";

const { KillMonster, LevelUp, FinishStory } = GuideFinishType;

test("a quest in progress asks for what its row says now, and keeps what was done for the same", () => {
  const before = [
    {
      condition: [
        [KillMonster, 0, 9],
        [LevelUp, 0, 5],
      ],
    },
  ];
  const remove = installTables({
    ...heroTables,
    guide: [
      {
        id: 1,
        complete: [
          {
            condition: [
              [FinishStory, 0, 1, 7],
              [LevelUp, 0, 3],
            ],
          },
        ],
      },
    ],
  });
  const player = newPlayer();
  const { accepted } = player.guide;
  // Both quests begin with the old conditions, but the tables hold a row only for quest 1, so
  // quest 2 has to be dropped.
  for (const id of [1, 2]) accepted[id] = newProgress(id, before);
  for (const data of accepted[1].guideComplete[0].guideCompleteData) data.count = 4;
  renewQuests(player);
  expect(Object.keys(accepted)).toEqual(["1"]);
  // Counts carry over by place and type. The first place went from KillMonster to FinishStory and
  // begins at 0; LevelUp kept its place, and its 4 is cut to the new total of 3.
  expect(accepted[1].guideComplete[0].guideCompleteData).toMatchObject([
    { type: FinishStory, count: 0, total: 1 },
    { type: LevelUp, count: 3, total: 3 },
  ]);
  remove();
});
