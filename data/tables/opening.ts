import {
  act,
  beat,
  camera,
  fade,
  glide,
  hero,
  nameless,
  pass,
  person,
  put,
  says,
  scene,
  shake,
  sound,
  turn,
  veil,
  walks,
} from "./staging.ts";

const captain = person(30001);
const keeper = person(30002);
const angler = person(30004);

/** Height of the quay. */
const QUAY = 1260;
const [PLUMMET, CRASH, CHIME] = [1211, 1212, 10105];
/** The ship's last way. */
const FALL: [from: [number, number], to: [number, number]] = [
  [1900, 330],
  [3735, 1034],
];

/** How low the camera looks to show people and their names between the bars. */
const FACES = 1100;

/** The night on which a ship without a name fell out of the sky. */
export const fallingShip = scene(
  beat(
    1.6,
    [hero, fade(0), put(420, QUAY)],
    [captain, put(1980, QUAY), turn("left"), act("idle")],
    [angler, turn("right"), act("idle")],
    camera(1180, FACES, 1.15, 4),
  ),
  walks(keeper, 660, 1040, QUAY),
  beat(2),
  walks(captain, 1980, 1420, QUAY),
  says(keeper, "嘘……三号灯，天快亮了，你也歇一会儿吧。"),
  beat(1.4, camera(1270, FACES, 1.15)),
  says(captain, "东南风，二级。茶是热的，港口太平。"),
  says(keeper, "船长爷爷……那颗星星，是不是在往下走？", camera(1300, FACES, 1.05)),
  says(captain, "星星不归港务管。"),

  beat(1.6, camera(3080, FACES, 1.05, 0.9)),
  says(angler, "那不是星星。星星掉下来，不冒烟。"),
  // He speaks from the deck, unseen, until he is thrown off
  beat(
    1.4,
    sound(PLUMMET),
    camera(3000, 560, 0.78, 0.9),
    pass("effect/tale/wake", 6.9, ...FALL, 1.9),
    pass("skin/ship/fallingShip", 6.9, ...FALL, 1.9),
    [hero, nameless, glide(4.4, [1900, 290], [2485, 515], [3070, 740])],
  ),
  says(hero, "信……一定要送到……！", shake(8, 3)),
  beat(2.4, [hero, fade(1), act("fall"), glide(2.6, [2960, 800], [2860, 560], [2900, 1439])]),
  beat(
    1.6,
    [hero, fade(0)],
    sound(CRASH),
    shake(34, 1.6),
    veil("#fff0cc", [0.95, 0], 1.5),
    camera(3080, FACES, 1.05, 0.9),
  ),
  says(angler, "……没有船号，也没有名字。"),

  beat(1.3, camera(1270, FACES, 1.15, 1.2)),
  says(captain, "……我的早茶。"),
  says(keeper, "船掉在草甸那边了！船上还有人！"),
  says(captain, "把灯都点亮。回来的人，得看得见路。"),
  says(keeper, "小灯灵，你去。找到他，带他回家。", [keeper, act("greet", false)]),
  beat(1.8, sound(CHIME), pass("effect/tale/guide", 4.2, [1090, 1130], [2500, 830]), camera(1850, 960, 1, 0.5)),
  beat(1.9, veil("#0b1730", [0, 1], 1.6, 2.5)),
);
