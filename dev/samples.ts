import { UI } from "../src/common/names/UI.ts";
import { List } from "../src/engine/controls/List.ts";
import type { Node } from "../src/engine/Node.ts";
import { BaseIconCtrl } from "../src/ui/icon/BaseIconCtrl.ts";

const ITEMS = ["chest_gold", "drop_red", "sword_blue", "crystals_star", "key_gold"];

function* within(node: Node): Generator<Node> {
  yield node;
  for (let i = 0; i < node.childCount; i++) yield* within(node.childAt(i)!);
}

/** Puts sample cells into the lists of a scene and an item into each of its icon cells, as code does in the game. */
export function fillSamples(root: Node, count: number) {
  for (const node of [...within(root)]) {
    if (node instanceof List && node.length === 0 && node.template)
      node.array = Array.from({ length: count }, (_, i) => i);
  }
  let item = 0;
  for (const { control } of [...within(root)]) {
    if (!(control instanceof BaseIconCtrl)) continue;
    const name = ITEMS[item++ % ITEMS.length];
    control.setData(UI.Icon.Em.Item, { icon: `dynamic/datas/icon/item/${name}.png` }, 12);
  }
}
