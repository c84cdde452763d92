/*
 * Places, changes or cancels a kitchen order. `cook` first refreshes the kitchen, then looks the
 * order up again and checks the wanted count against the kitchen's limit before it sends anything.
 * A new order goes on to `add`, which makes its own check and announces success.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { Carrier } from "../../common/names/Carrier.ts";
import { DB, Lang } from "../../config/DB.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../ui/refusal.ts";
import type { CarrierRoomData, OrderFood } from "./records.ts";

const tell = (text: string) => E.event(Evt.TIP_NOTICE, tell, [text]);
const tellWhy = (text: string, code: string) => tell(`${text}${Lang(code)}`);

/** Sends an order, or changes one that the kitchen has: `count` is then what it is to be, and 0 cancels it. */
export async function cook(room: CarrierRoomData, cid: number, count: number, orderFood?: OrderFood) {
  const { dataIndex: pos, cabins: kitchen } = room;
  const { home } = NetMgr.inst.rpc;
  if (!kitchen || !(await ask(home.cookRefresh(pos)))) return;
  // The kitchen has gone on cooking since the order was chosen.
  const listPos = kitchen.cookFoods.findIndex(({ uid }) => uid === orderFood?.food.uid);
  // Only a chosen order that is gone ends here. Without `orderFood` the index is normally -1 too,
  // `order` stays undefined, and the call goes on as a new order.
  if (orderFood && listPos < 0) return tellRefusal("order_done");
  const order = kitchen.cookFoods[listPos];
  const [most] = kitchen.getCanCookNum(cid);
  // What the order already holds counts as available: with room for 3 more and an order of 5, up
  // to 8 passes. A negative limit counts as 0, so an order can still be made smaller.
  if (count > Math.max(0, most) + (order?.num ?? 0)) return tellRefusal("carrier_kitchen_cannt_cook");

  if (!order) await add(room, cid, count);
  else if (order.cid !== cid) tell("暂不可切换产物...");
  else if (count === 0) return void (await ask(home.cookErase(pos, listPos, order.uid)));
  else {
    // The check and the server take the difference, not the new total: going from 5 to 3 sends -2.
    const more = count - order.num;
    const [isAllowed, code] = kitchen.checkCanCookChange(cid, more, listPos);
    if (isAllowed) return void (await ask(home.cookChange(pos, cid, more, listPos, order.uid)));
    tellWhy("不可修改订单 ", code);
  }
  E.event(Carrier.Evt.KITCHEN_COOK_REFRESH, cook);
}

async function add({ dataIndex: pos, cabins: kitchen }: CarrierRoomData, cid: number, count: number) {
  if (count <= 0) return tell(`不可添加订单数量 ${count}`);
  // The kitchen is certain to be there, because `cook` returns early without one.
  const [isAllowed, code] = kitchen!.checkCanCookAdd(cid, count);
  if (!isAllowed) return tellWhy("不可添加订单 ", code);
  if (await ask(NetMgr.inst.rpc.home.cookAdd(pos, cid, count)))
    tell(Lang("carrier_kitchen_cook", DB.ItemJson.get(cid)?.name ?? "", `+${count}`));
}
