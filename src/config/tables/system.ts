import { dict, flag, int, items, list, num, table, text } from "../schema.ts";

export const lang_cn = table({ key: text, content: text });

export const sound = table({
  id: int,
  type: int,
  url: list(text),
  loop: int,
  volume: num,
  maxLimitNum: int,
  loopModel: int,
  loopModelNum: list(int),
});

/** Help texts of the question-mark buttons. */
export const description = table({ id: int, title: text, desc: text });

export const functionOpen = table({
  id: int,
  name: text,
  description: text,
  icon: text,
  serverDay: int,
  heroNum: int,
  heroLevel: int,
  completeTask: int,
  storyInstance: list(int),
  noviceId: int,
  sort: int,
  reward: items(2),
});

export const functionJump = table({ id: int, name: text, openUi: text, params: text, index: int, funOpenId: int });

/** `openTime` is filled in at login. */
export const serverParam = table({ id: int, openTime: int });

export const image = table({ id: int, icon: text, skinId: int });
export const head = table({ id: int, iconMale: text, iconFemale: text });
export const headBorder = table({ id: int, icon: text });
export const quicklyPop = table({ id: int, icon: text });
export const news = table({ id: int, img: text, title: list(text), content: list(text) });
export const gmCMD = table({ id: int, name: text, cmd: text });

/** A sheet that shows designers one value of each kind, and that of two columns with one name the later counts. */
export const Sheet1 = table({
  id: int,
  desc: text,
  flag: flag,
  nums: list(num),
  words: list(text),
  map: list(text),
  earlierData: { ...dict(text), header: "data" },
  hero: text,
  data: list(list(num)),
});
