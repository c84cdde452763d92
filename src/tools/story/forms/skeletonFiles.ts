import { host } from "../../../engine/Host.ts";
import { loader } from "../../../engine/Loader.ts";
import { PopNotice } from "../PopNotice.ts";

const ROOT = "dynamic/datas/";
const EXPRESSIONS = "effect/expression/";

/** Lets the user pick a skeleton file, and gives its path below the folder of all data. */
async function pickSkeleton(): Promise<string | undefined> {
  const [file] = await host.pickFiles(".sk", false);
  if (!file) {
    PopNotice("已取消选取");
    return undefined;
  }
  // A page learns only the file's name.
  const all: string[] = JSON.parse(await host.fetchText(loader.address(`${ROOT}json/skeletons.json`)));
  const path = all.find((each) => each.endsWith(`/${file.name}`));
  if (!file.name.endsWith(".sk") || !path) PopNotice("选错了，你得选一个.sk结尾的文件");
  return path;
}

export async function pickEffect(): Promise<string | undefined> {
  const path = await pickSkeleton();
  return path && `${ROOT}${path}`;
}

/** Expressions go by their names alone. */
export async function pickExpression(): Promise<string | undefined> {
  const path = await pickSkeleton();
  if (!path || path.startsWith(EXPRESSIONS)) return path?.slice(EXPRESSIONS.length);
  PopNotice("请在表情资源文件夹中选取！");
  return undefined;
}
