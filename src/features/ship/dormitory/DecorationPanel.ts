import { DecorationAreaType } from "../../../common/names/Carrier.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import { sumOf } from "../../../model/util/Util.ts";
import { tellRefusal } from "../../../ui/refusal.ts";
import type { CarrierHomeDormitoryUI } from "../../../ui/resui/Interface/carrier.ts";
import { CarrierMgr } from "../CarrierMgr.ts";
import { roomPicture } from "./FurnitureNode.ts";

const { Ground, Wall, Top } = DecorationAreaType;

const typeName: Record<DecorationAreaType, string[]> = {
  [Ground]: ["地板", "坐", "卧", "桌", "柜", "装饰", "植被", "地形", "器物"],
  [Wall]: ["壁纸", "窗户", "壁画"],
  [Top]: ["地板吊顶", "悬挂"],
};

const rootPath = "res/carrier/";
const LEFT_OF_KINDS = 35;
const LEFT_OF_THINGS = 95;

/** A kind of decorations, or one that the player has left. */
interface Offer {
  background: string;
  icon?: string;
  name: string;
  count: number;
  choose: () => void;
}

/** What the player can put into his room: areas, the kinds of each, and what he has of a kind. */
export class DecorationPanel {
  area = Ground;
  private kind = 0;

  constructor(
    private readonly view: CarrierHomeDormitoryUI,
    private readonly countOf: (id: number) => number,
    private readonly choose: (id: number) => void,
    turned: () => void,
  ) {
    const list = view.list_decoration;
    list.renderHandler = (cell: Node, index) => this.showCell(cell, list.array[index]);
    list.pointerHandler = (touch, index) => touch.type === "click" && list.array[index].choose();
    view.btn_parentDirectory.on("click", () => this.open(0));
    const tabs = [view.btn_groundD, view.btn_wallD, view.btn_topD];
    for (const [i, tab] of tabs.entries()) {
      tab.on("click", () => {
        this.turnTo(i + 1);
        turned();
      });
    }
  }

  turnTo(area: DecorationAreaType) {
    if (area === this.area) return;
    this.area = area;
    this.open(0);
  }

  /** Shows the kinds of the area, or with a `kind` what there is of it. */
  open(kind: number) {
    this.kind = kind;
    this.refresh();
    this.view.list_decoration.scrollToIndex(0);
  }

  refresh() {
    const { view, area, kind } = this;
    const tabs = [view.btn_groundL, view.btn_wallL, view.btn_topL];
    for (const [i, tab] of tabs.entries()) tab.visible = area === i + 1;
    view.btn_parentDirectory.visible = kind > 0;
    view.list_decoration.left = kind > 0 ? LEFT_OF_THINGS : LEFT_OF_KINDS;
    view.list_decoration.array = kind > 0 ? this.getThings() : this.getKinds();
  }

  private getKinds(): Offer[] {
    const { area } = this;
    return typeName[area].map((name, i) => {
      const rows = CarrierMgr.inst.getDecorationByType(area, i + 1) ?? [];
      const count = sumOf(rows.map(({ id }) => this.countOf(id)));
      const choose = () => (count > 0 ? this.open(i + 1) : tellRefusal("decorate_none"));
      return { background: `decoration${area}_${i + 1}`, name, count, choose };
    });
  }

  private getThings(): Offer[] {
    const rows = CarrierMgr.inst.getDecorationByType(this.area, this.kind) ?? [];
    return rows
      .filter(({ id }) => this.countOf(id) > 0)
      .map(({ id, name, unActiveIcon }) => ({
        background: "decoration0_0",
        icon: roomPicture(unActiveIcon),
        name,
        count: this.countOf(id),
        choose: () => this.choose(id),
      }));
  }

  private showCell(cell: Node, { background, icon, name, count }: Offer) {
    cell.childByName<Image>("img_bg")!.skin = `${rootPath}${background}.png`;
    cell.childByName<Image>("img_icon")!.skin = icon ?? "";
    cell.childByName<Label>("lab_name")!.text = name;
    cell.childByName<Label>("lab_num")!.text = `数量：${count}`;
    cell.alpha = count > 0 ? 1 : 0.5;
  }
}
