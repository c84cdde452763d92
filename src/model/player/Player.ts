/*
 * Gathers a player's state: plain values sit on `Player` itself, and each feature has a component
 * created along with it. Components reach one another through `getRootPlayer`, as `ItemComp` does
 * for heroes and `TitleComp` has no need to. The methods here answer questions that span
 * components, such as experience held as a currency but limited by a cabin of the home. Most only
 * read, but `isForbidChat` clears an expired ban and `updatePlayerFightScore` stores its result.
 */
import { DBC } from "../../config/DBC.ts";
import { ArtifactsComp } from "../artifacts/ArtifactsComp.ts";
import { BossComp } from "../chapters/BossComp.ts";
import { InstanceComp } from "../chapters/InstanceComp.ts";
import { ServiceRewardComp } from "../chapters/ServiceRewardComp.ts";
import { StoryInstanceComp } from "../chapters/StoryInstanceComp.ts";
import { TrainingComp } from "../chapters/TrainingComp.ts";
import { HorseComp } from "../companions/HorseComp.ts";
import { PetComp } from "../companions/PetComp.ts";
import { DayResetComp } from "../days/DayResetComp.ts";
import { OnLineComp } from "../days/OnLineComp.ts";
import { SigninComp } from "../days/SigninComp.ts";
import { WingGemComp } from "../equip/WingGemComp.ts";
import { HeroComp } from "../hero/HeroComp.ts";
import { CollectComp } from "../home/CollectComp.ts";
import { CookingComp } from "../home/CookingComp.ts";
import { HomeComp } from "../home/HomeComp.ts";
import { HomeDecorateComp } from "../home/HomeDecorateComp.ts";
import { CabinType } from "../home/homeTypes.ts";
import { NpcComp } from "../home/NpcComp.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { ItemComp } from "../item/ItemComp.ts";
import { AchievementComp } from "../quest/AchievementComp.ts";
import { DailyTaskComp } from "../quest/DailyTaskComp.ts";
import { FunctionOpenComp } from "../quest/FunctionOpenComp.ts";
import { GuideComp } from "../quest/GuideComp.ts";
import { BlackMarketComp } from "../shop/BlackMarketComp.ts";
import { MoneyTreeComp } from "../shop/MoneyTreeComp.ts";
import { PayComp } from "../shop/PayComp.ts";
import { PrivilegeComp } from "../shop/PrivilegeComp.ts";
import { ShopComp } from "../shop/ShopComp.ts";
import { VIPComp } from "../shop/VIPComp.ts";
import { ArenaComp } from "../social/ArenaComp.ts";
import { FriendComp } from "../social/FriendComp.ts";
import { GuildComp } from "../social/GuildComp.ts";
import { MailComp } from "../social/MailComp.ts";
import { now } from "../util/TimeUtil.ts";
import { AntiAddictionComp } from "./AntiAddictionComp.ts";
import { RealNameComp } from "./RealNameComp.ts";
import { getRootPlayer, setGlobalPlayer } from "./rootPlayer.ts";
import { SetComp } from "./SetComp.ts";
import { TitleComp } from "./TitleComp.ts";

/** Widest name. A Chinese character is 2 wide. */
export const NameCharMax = 12;

/**
 * Counts UTF-16 units: ASCII is 1 wide and the rest 2, so "ab云" is 4. A character stored as a
 * surrogate pair comes to 4.
 */
export const calcStringCharNum = (text: string): number => {
  let width = 0;
  for (let i = 0; i < text.length; i++) width += text.charCodeAt(i) < 128 ? 1 : 2;
  return width;
};

/** All that the game remembers of one player. Times are milliseconds of the server's clock. */
export class Player {
  pid = 0;
  name = "";
  /** 0 while the player has no role yet. */
  createTime = 0;
  /**
   * Set this before `minorsAfterLogin`, while `logoutTime` still holds the end of the previous
   * session: the two are compared to see whether a new day has begun. At logout both must belong
   * to the same session, as their difference is added to the day's playing time.
   */
  loginTime = 0;
  logoutTime = 0;
  fightScore = 0;
  level = 1;
  /**
   * The picture in use, like `head` and `headBorder`. `SetComp.set` writes all three, and its
   * records have id 1 unlocked from the start.
   */
  image = 1;
  head = 1;
  headBorder = 1;
  sex = 0;
  flowerAcceptCount = 0;
  dropsForeverOne: Record<string, boolean> = {};
  /** The sender's id and the text take turns. */
  offLineFriendMsg: string[] = [];
  offLineApplyFriends: Record<string, boolean> = {};
  randomMouldAverage: number[] = [];
  randomProgressAverage = 0;
  randomMouldGauss: number[] = [];
  randomProgressGauss = 0;
  forbidLoginExpiredTime = 0;
  /**
   * When the ban ends; 0 means that there is none.
   */
  forbidChatExpiredTime = 0;
  totalConsume = 0;

  hero = new HeroComp();
  item = new ItemComp();
  artifacts = new ArtifactsComp();
  wingGem = new WingGemComp();
  horse = new HorseComp();
  arena = new ArenaComp();
  dayReset = new DayResetComp();
  shop = new ShopComp();
  storyInstance = new StoryInstanceComp();
  boss = new BossComp();
  mail = new MailComp();
  training = new TrainingComp();
  achievement = new AchievementComp();
  dailyTask = new DailyTaskComp();
  guild = new GuildComp();
  vip = new VIPComp();
  blackMarket = new BlackMarketComp();
  moneyTree = new MoneyTreeComp();
  instance = new InstanceComp();
  friend = new FriendComp();
  guide = new GuideComp();
  cooking = new CookingComp();
  title = new TitleComp();
  signin = new SigninComp();
  privilege = new PrivilegeComp();
  pay = new PayComp();
  functionOpen = new FunctionOpenComp();
  realName = new RealNameComp();
  antiAddiction = new AntiAddictionComp();
  home = new HomeComp();
  homeDecorate = new HomeDecorateComp();
  onLine = new OnLineComp();
  serviceReward = new ServiceRewardComp();
  collect = new CollectComp();
  npc = new NpcComp();
  set = new SetComp();
  pet = new PetComp();

  static getRootPlayer(ref: object): Player {
    return getRootPlayer(ref);
  }

  static setGlobalPlayer(player: Player | undefined) {
    setGlobalPlayer(player);
  }

  getExp(): number {
    return this.item.getCurrency(CurrencyType.HeroExp);
  }

  /** The home's energy cabin stores the heroes' experience; without one nothing fits. */
  getExpMax(): number {
    // Only the first cabin in the list counts, and its level picks the row: with rows of 100 and
    // 500 for levels 1 and 2, a level 2 cabin gives 500. A missing cabin or row leads to 0.
    const cabin = this.home.getCabinByType(CabinType.Energy)[0];
    return (cabin && DBC.homeEnergyLevel.get(cabin.level)?.expMax) ?? 0;
  }

  isExpFull(): boolean {
    // With a maximum of 0 this is true even at 0 experience, so a player without an energy cabin
    // counts as full.
    return this.getExp() >= this.getExpMax();
  }

  isCreated(): boolean {
    return this.createTime > 0;
  }

  /** Also ends a ban whose time is over. */
  isForbidChat(): boolean {
    // The comparison is strict, so the ban still holds in the very millisecond at which it
    // expires. Resetting to 0 lets the return below test a single value.
    if (this.forbidChatExpiredTime !== 0 && now() > this.forbidChatExpiredTime) this.forbidChatExpiredTime = 0;
    return this.forbidChatExpiredTime !== 0;
  }

  isValidPlayerName(name: string): boolean {
    // The empty name needs its own test, since its width of 0 would pass the limit.
    return name !== "" && calcStringCharNum(name) <= NameCharMax;
  }

  isValidPlayerType(type: number): boolean {
    return type >= 1 && type <= 5;
  }

  /**
   * `fightScore` is a stored sum and goes stale when a hero changes, until this runs again. Scores
   * of 300 and 450 store 750; without heroes it becomes 0.
   */
  updatePlayerFightScore(): number {
    const heroes = Object.values(this.hero.heros);
    this.fightScore = heroes.reduce((sum, hero) => sum + hero.getFightScore(), 0);
    return this.fightScore;
  }
}
