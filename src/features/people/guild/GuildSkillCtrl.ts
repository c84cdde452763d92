/*
 * Shows the guild's technologies for one chosen hero and lets him learn them, and lets the
 * research building be raised. Drawing fetches the guild, takes the heroes from the player's model
 * and fills both lists. Any selection then leads to show, which redraws the rows and the details
 * from the chosen pair. Learning and raising go through the base page, which checks the
 * permission, sends the request and draws again.
 */
import { UI } from "../../../common/names/UI.ts";
import { replace } from "../../../common/StringUtil.ts";
import { Lang } from "../../../config/DB.ts";
import { DBC } from "../../../config/DBC.ts";
import type { StatSpec } from "../../../config/schema.ts";
import type { Image } from "../../../engine/controls/Image.ts";
import type { Label } from "../../../engine/controls/Label.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Hero } from "../../../model/hero/Hero.ts";
import { GuildBuildingType, GuildContributionCid } from "../../../model/social/guildTypes.ts";
import type { OwnGuild } from "../../../net/answers.ts";
import { NetMgr } from "../../../net/NetMgr.ts";
import { AttributeMgr } from "../../../ui/AttributeMgr.ts";
import { BaseUiCtrl } from "../../../ui/BaseUiCtrl.ts";
import { IconView } from "../../../ui/icon/IconView.ts";
import { GuildSkillUI } from "../../../ui/resui/Interface/guild.ts";
import { GuildPageCtrl } from "./GuildPageCtrl.ts";
import { fetchGuild } from "./ownGuild.ts";
import { tellFunds } from "./tellFunds.ts";

const { Research } = GuildBuildingType;

/** Each technology raises one attribute. */
function gainOf([stat]: readonly StatSpec[]) {
  // Only the first stat is read. A value that comes back as 5 is shown as "+5".
  const { name, value } = AttributeMgr.getAttrData(stat.type, stat.mod, stat.value);
  return { name, value: `+${value}` };
}

export class GuildSkillView extends GuildSkillUI {}

/** What heroes learn from their guild's scholars, and the house that these work in. */
@BaseUiCtrl.bindView(GuildSkillView, UI.UICtrlEnum.GuildSkillCtrl)
export class GuildSkillCtrl extends GuildPageCtrl<GuildSkillView> {
  private guild?: OwnGuild = undefined;
  /**
   * Same order as the hero list, whose selected index is looked up here.
   */
  private heroes: Hero[] = [];

  constructor() {
    super();
    this.UIOpenAniEm = UI.OpenAniEm.SCALEBYPIVOT;
    this.addUrl("resui/Interface/guild/GuildSkill.json");
  }

  override create() {
    super.create();
    const view = this.view!;
    const { list_skill, list_hero } = view;
    list_skill.renderHandler = (cell: Node, index) => this.fillSkill(cell, index);
    list_hero.itemRender = IconView;
    list_hero.renderHandler = ({ control }: IconView, index) => {
      const { cid, level, sex } = this.heroes[index];
      control.setData(UI.Icon.Em.Hero, cid, level, [sex]);
      control.setName("");
      // Selection is read only while a cell is rendered, so a new choice shows after a refresh.
      control.setSelect(index === list_hero.selectedIndex);
      control.isShowTip = false;
    };
    for (const list of [list_skill, list_hero]) list.selectHandler = () => this.show();
    view.btn_learn.on("click", () => void this.learn());
    view.btn_change.on("click", () => void this.raise(Research));
    for (const button of [view.btn_back, view.btn_home]) button.on("click", () => this.playUIBackAni());
  }

  protected override async draw() {
    const guild = await fetchGuild();
    // The page may have been closed during the fetch. Undefined also tells raise to stop.
    if (!guild || !this.view) return undefined;
    const { list_skill, list_hero, lab_research, lab_funds } = this.view;
    this.guild = guild;
    // Set before list_hero gets its array, because the cells are filled from this.heroes and not
    // from the list.
    this.heroes = Object.values(NetMgr.inst.player.hero.heros);
    lab_research.text = replace(Lang("guild_research"), guild.researchLevel);
    lab_funds.text = tellFunds(guild, Research);
    list_skill.array = DBC.guildTech.keys();
    list_hero.array = this.heroes;
    // Picks the first row only where nothing is selected, so the player's choice survives the
    // redraw after each action.
    for (const list of [list_skill, list_hero]) if (list.selectedIndex < 0) list.selectedIndex = 0;
    // Called directly, since an unchanged selection still needs new levels and costs after a
    // redraw.
    this.show();
    return guild;
  }

  private get hero(): Hero | undefined {
    // Undefined while nothing is selected or there are no heroes; the callers check for that.
    return this.heroes[this.view!.list_hero.selectedIndex];
  }
  private get skill(): number {
    return this.view!.list_skill.selectedItem;
  }

  private fillSkill(cell: Node, index: number) {
    const { list_skill } = this.view!;
    const cid: number = list_skill.array[index];
    const learnt = this.hero?.guildTech;
    // Levels belong to a hero, so without one the cell is left as it is.
    if (!learnt) return;
    const { name, value } = gainOf(learnt.getAtt(cid));
    cell.childByName("chosen")!.visible = index === list_skill.selectedIndex;
    cell.childByName<Image>("sign")!.skin = `res/guild/tech_${cid}.png`;
    cell.childByName<Label>("title")!.text = name;
    cell.childByName<Label>("gain")!.text = value;
    cell.childByName<Label>("level")!.text = `LV${learnt.getLevel(cid)}`;
  }

  /** The chosen skill of the chosen hero. */
  private show() {
    const { hero, skill, guild } = this;
    // A selection can be incomplete, for instance while the lists are being set up; then nothing
    // is drawn.
    if (!hero || !skill || !guild) return;
    const view = this.view!;
    // Skill rows show the chosen hero's levels, so choosing another hero must redraw them too, not
    // just the hero list.
    view.list_skill.refresh();
    view.list_hero.refresh();
    const { guildTech } = hero;
    const { name, value } = gainOf(guildTech.getAtt(skill));
    view.lab_attribute.text = name;
    view.lab_now.text = value;
    view.lab_next.text = gainOf(guildTech.getAttNextLevel(skill)).value;
    const held = NetMgr.inst.player.item.getItemNum(GuildContributionCid);
    // Held against needed: 120 in hand at a cost of 50 reads "120/50".
    view.lab_cost.text = `${held}/${guildTech.getLevelupCost(skill)[0].count}`;
  }

  private async learn() {
    const { hero, skill, guild } = this;
    if (!hero || !guild) return;
    // The permission depends on the guild's research level as of the last draw, as well as on the
    // hero's own technology.
    const allowed = hero.guildTech.canLevelup(skill, guild.researchLevel);
    await this.act(allowed, () => NetMgr.inst.rpc.guild.techLevelup(hero.uid, skill));
  }
}
