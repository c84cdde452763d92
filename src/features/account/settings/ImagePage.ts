/*
 * Lets the player browse looks, heads and frames in one list and put on one that he owns. The
 * current kind selects a row of `KINDS`, and from it come the table, the owned set and the present
 * value, so the same code serves all three. A click in the list marks a candidate, and a separate
 * button checks it and sends it to the server. Switching the kind goes through `refresh`, which
 * drops the candidate.
 */
import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import { Icon } from "../../../common/names/Icon.ts";
import { UI } from "../../../common/names/UI.ts";
import { ResourceMgr } from "../../../common/ResourceMgr.ts";
import { DB } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Touch } from "../../../engine/Touch.ts";
import { playerName } from "../../../model/player/playerName.ts";
import { SetType } from "../../../model/player/SetComp.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { ask, tellRefusal } from "../../../ui/refusal.ts";
import type { SettingMainUI } from "../../../ui/resui/Interface/setting.ts";
import { current } from "../../../world/current.ts";
import { getHeadBoxIcon, getHeroActorHeadIconUrl, getPlayerHeadIconUrl } from "../../heroes/resourcePaths.ts";

const FRAME = "res/common2/img_headIconTop.png";

/** What of the player can be changed: the button that shows it, what there is, what he owns and has now. */
const KINDS = {
  [SetType.image]: { button: "btn_image", table: "ImageJson", owned: "images", now: "image" },
  [SetType.head]: { button: "btn_head", table: "HeadJson", owned: "heads", now: "head" },
  [SetType.headBorders]: { button: "btn_headBox", table: "HeadBorderJson", owned: "headBorders", now: "headBorder" },
} as const;
type Kind = keyof typeof KINDS;
const kinds = [SetType.image, SetType.head, SetType.headBorders] as const;

/** The look of the main hero, and the player's picture with its frame. */
export class ImagePage {
  /**
   * `chosen` is an id in the table of `kind`, so the two must change together: an id left over
   * from another kind would mean a different item.
   */
  private kind: Kind = SetType.image;
  private chosen?: number;

  constructor(
    private readonly view: SettingMainUI,
    /** In a fight the hero keeps his look. */
    private readonly canChangeSkin: boolean,
  ) {
    for (const kind of kinds) view[KINDS[kind].button].on("click", () => this.open(kind));
    view.btn_changeImage.on("click", this.confirm, this);
    // The list's own selection is off because `choose` may refuse a cell; the mark is drawn from
    // `chosen` instead.
    view.list_images.selectEnable = false;
    view.list_images.renderHandler = (cell: Node, index) => this.renderCell(cell, this.ids[index]);
    view.list_images.pointerHandler = ({ type }: Touch, index) => {
      if (type === "click") this.choose(this.ids[index]);
    };
  }

  /**
   * Drawing and clicking both turn a cell's index into an id through this list, so they agree on
   * what a cell stands for.
   */
  private get ids(): number[] {
    return DB[KINDS[this.kind].table].keys();
  }
  private get player() {
    return NetMgr.inst.player;
  }
  private get present(): number {
    return this.player[KINDS[this.kind].now];
  }
  private isOwned(id: number): boolean {
    return !!this.player.set[KINDS[this.kind].owned][id];
  }

  private open(kind: Kind) {
    this.kind = kind;
    this.refresh();
  }

  refresh() {
    const { view, player } = this;
    this.chosen = undefined;
    view.lab_playerName.text = playerName();
    view.lab_playerID.text = String(player.pid);
    view.img_head.skin = getPlayerHeadIconUrl(player.head);
    view.img_headBox.skin = getHeadBoxIcon(player.headBorder);
    // The button of the kind on show is hidden, leaving the two that lead elsewhere.
    for (const kind of kinds) view[KINDS[kind].button].visible = kind !== this.kind;
    // The handlers use the index alone, so the array mainly tells the list how many cells there
    // are. It is a fresh copy each time.
    view.list_images.array = [...this.ids];
  }

  /**
   * Sets each part anew for every kind, since a cell may have shown another kind before. Frames
   * appear alone with their own picture, looks get the standard frame around them, and heads have
   * none.
   */
  private renderCell(cell: Node, id: number) {
    const { kind } = this;
    const part = (name: string) => cell.childByName<Image>(name)!;
    const isFrame = kind === SetType.headBorders;
    part("img_headBg").visible = part("img_head").visible = !isFrame;
    part("img_headBox").visible = kind !== SetType.head;
    part("img_headBox").skin = isFrame ? getHeadBoxIcon(id) : FRAME;
    if (!isFrame) part("img_head").skin = kind === SetType.image ? this.lookIcon(id) : getPlayerHeadIconUrl(id);
    part("img_select").visible = id === this.present;
    part("img_lock").visible = !this.isOwned(id);
    part("img_light").visible = id === this.chosen;
  }

  /** In the look that the hero was born with he sees himself, and she herself. */
  private lookIcon(id: number): string {
    // A look counts as inborn when its skin equals that of the main hero's vocation. If the
    // vocation isn't found, the comparison is with undefined and the look's ordinary icon is used.
    const { main } = this.player.hero;
    const { icon, skinId } = DB.ImageJson.get(id)!;
    const isOwn = skinId === DBC.heroVocation.get(main.cid)?.skin;
    return isOwn ? getHeroActorHeadIconUrl(main.uid) : ResourceMgr.getIconUrl(Icon.PathEm.Head, icon);
  }

  private choose(id: number) {
    // A click on what he already wears is ignored and leaves an earlier candidate standing.
    if (id === this.present) return;
    if (!this.isOwned(id)) return E.event(Evt.TIP_NOTICE, this, ["未拥有~"]);
    this.chosen = id;
    // Redraws the cells so that the light moves to the new candidate; `refresh` of the page would
    // clear it again.
    this.view.list_images.refresh();
  }

  private async confirm() {
    const { kind, chosen, player } = this;
    if (chosen === undefined) return;
    // A local check comes first, so a refusal known here is told without a request.
    const [ok, code] = player.set.checkCanSet(kind, [chosen]);
    if (!ok) return tellRefusal(code);
    if (kind === SetType.image) {
      // Leaves before the request too, so during a fight nothing is sent and the look stays as it
      // is. Heads and frames aren't affected.
      if (!this.canChangeSkin) return;
      // The optional calls let this pass when there is no world or no actor for the hero; the
      // request below goes out all the same.
      current.world?.getMainHeroActor()?.look.changeSkin(DB.ImageJson.get(chosen)!.skinId);
    }
    // The event waits for the server's consent, so listeners hear of accepted changes only.
    if (await ask(NetMgr.inst.rpc.player.set(kind, [chosen]))) E.event(UI.Evt.CHANGE_IMAGE, this);
  }
}
