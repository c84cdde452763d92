/*
 * Registers the builder for equipment panels, which makes one panel for each entry. `equipPanel`
 * settles whether the piece is worn and which rival it is compared with, then collects head,
 * attributes, identified entries and description. The rival reaches both the score in the head and
 * the arrows of the attributes, so the two speak of the same piece.
 */
import { E } from "../../../common/E.ts";
import { Bag } from "../../../common/names/Bag.ts";
import { FunOpen } from "../../../common/names/FunOpen.ts";
import { Lang } from "../../../config/DB.ts";
import type { StatSpec } from "../../../config/schema.ts";
import { EquipIdentify } from "../../../model/equip/EquipIdentify.ts";
import type { Item } from "../../../model/item/Item.ts";
import { TipEm } from "../../../ui/tip/TipEm.ts";
import { getHeroIsHaveEquip } from "../../heroes/equipAdvice.ts";
import { getCurrentHero, getHeros } from "../../heroes/heroes.ts";
import { AttributeTip, compareSpecs } from "./blocks/AttributeTip.ts";
import { EquipInfoTopView } from "./blocks/EquipInfoTopView.ts";
import { IdentifyInfoView } from "./blocks/IdentifyInfoView.ts";
import type { PanelTitle } from "./blocks/TipTitleView.ts";
import { titled } from "./blocks/TipTitleView.ts";
import type { ItemEntry } from "./itemPanel.ts";
import { describe } from "./itemPanel.ts";
import type { Panel, PanelButton } from "./panel.ts";
import { builders } from "./panel.ts";

const IDENTIFY_FUNCTION = 48;
const MOSAIC_FUNCTION = 49;

/**
 * Asked through the event bus; no answer counts as not open.
 */
const isOpen = (id: number) => !!E.get(FunOpen.Evt.FUNOPEN_CHECK_FUNC_IS_OPEN, builders, [id]);

/** What the piece in the bag would take the place of: the chosen hero's, or that of the first who may wear it. */
function wornInstead(item: Item): Item | undefined {
  const cfg = item.getEquipCfg();
  // The current hero stands first and so wins if the piece fits. A piece without a vocation fits
  // anyone, otherwise the vocation must equal the hero's `cid`.
  const hero = [getCurrentHero(), ...getHeros()].find((one) => one && (!cfg?.vocation || cfg.vocation === one.cid));
  return (cfg && hero?.equip.getSlot(cfg.pos).equip) ?? undefined;
}

/** Adds to each value what the other list has of the same kind. */
const total = (specs: readonly StatSpec[], more: readonly StatSpec[]): StatSpec[] =>
  specs.map((spec) => {
    // A base of 100 with 20 of the same type and mod gives 120. Kinds found only in `more` are not
    // added, so length and order stay those of `specs`, which the marks by position rely on.
    const gain = more.find(({ type, mod }) => type === spec.type && mod === spec.mod);
    return gain ? { ...spec, value: spec.value + gain.value } : spec;
  });

/** `steps` more of strengthening are previewed, if any. */
function attributes(item: Item, isWorn: boolean, steps: number | undefined, worn?: Item): AttributeTip | undefined {
  const base = item.getEquipBaseAtt();
  if (base.length === 0) return undefined;
  // Strengthening counts while the piece is worn.
  const now = isWorn ? item.getLevelupCfg(item.level)?.att : undefined;
  // No steps, or no config that many steps ahead, means no preview. Both now and then start from
  // the bare base values, so strengthening is not counted twice.
  const then = isWorn && steps !== undefined ? item.getLevelupCfg(item.level, steps)?.att : undefined;
  const block = new AttributeTip();
  // Arrows compare base values alone, without the strengthening of either piece.
  const marks = worn && worn !== item ? compareSpecs(base, worn.getEquipBaseAtt()) : undefined;
  block.showLabel(Lang("base_attr"), total(base, now ?? []), then && total(base, then), marks);
  return block;
}

function equipPanel({ item, cid, btns }: ItemEntry, steps: number | undefined, worn?: Item): Panel {
  // A thing known only by its id, or without equipment data, is treated as one that cannot be
  // identified.
  const identify = item?.equip?.identify ?? EquipIdentify.CanNot;
  const isWorn = !!item && getHeroIsHaveEquip(item.uid)[0];
  // A rival that was passed in wins. Otherwise one is looked up only for a piece that nobody
  // wears, so a worn piece has none.
  const rival = worn ?? (item && !isWorn ? wornInstead(item) : undefined);
  const head = new EquipInfoTopView();
  head.refreshView(cid, item, rival);
  const mid: Panel["mid"] = [];
  // A piece still to be identified shows only the message about that, one that cannot be
  // identified shows only attributes, and an identified one shows both.
  if (item && identify !== EquipIdentify.HaveNot) mid.push(attributes(item, isWorn, steps, rival));
  if (item && identify !== EquipIdentify.CanNot) {
    const entries = new IdentifyInfoView();
    entries.refreshView(item);
    mid.push(entries);
  }
  mid.push(...describe(cid)!);
  // Without `btns` the panel has no buttons, not even its own; an empty list still gets them.
  return { top: [head], mid, btns: btns && [...btns, ...ownButtons(item)] };
}

function ownButtons(item?: Item): PanelButton[] {
  const buttons: PanelButton[] = [];
  if (item?.equip?.identify === EquipIdentify.HaveNot && isOpen(IDENTIFY_FUNCTION))
    buttons.push({ name: "鉴定", evt: Bag.TipBtnEm.IDENTIFY, item, isMain: true });
  // A piece with no holes has a count of 0 and gets no button.
  if (item?.equip?.holesCount && isOpen(MOSAIC_FUNCTION))
    buttons.push({ name: "镶嵌", evt: Bag.TipBtnEm.MOSAIC, item });
  return buttons;
}

builders[TipEm.EquipTip] = (
  entries: ItemEntry[],
  title?: PanelTitle,
  isLevelUp = false,
  levelUpTime = 0,
  isCompare = false,
  bodyItem?: ItemEntry,
) =>
  entries.map((entry) => ({
    title: titled(title),
    ...equipPanel(entry, isLevelUp ? levelUpTime : undefined, isCompare ? bodyItem?.item : undefined),
  }));
