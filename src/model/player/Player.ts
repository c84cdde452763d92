import { DBC } from "../../config/DBC.ts";
import { HeroComp } from "../hero/HeroComp.ts";
import { HomeComp } from "../home/HomeComp.ts";
import { HomeDecorateComp } from "../home/HomeDecorateComp.ts";
import { CabinType } from "../home/homeTypes.ts";
import { CurrencyType } from "../item/CurrencyType.ts";
import { ItemComp } from "../item/ItemComp.ts";
import { now } from "../util/TimeUtil.ts";
import { AchievementComp } from "./AchievementComp.ts";
import { AntiAddictionComp } from "./AntiAddictionComp.ts";
import { ArenaComp } from "./ArenaComp.ts";
import { ArtifactsComp } from "./ArtifactsComp.ts";
import { BlackMarketComp } from "./BlackMarketComp.ts";
import { BossComp } from "./BossComp.ts";
import { CollectComp } from "./CollectComp.ts";
import { CookingComp } from "./CookingComp.ts";
import { DailyTaskComp } from "./DailyTaskComp.ts";
import { DayResetComp } from "./DayResetComp.ts";
import { FriendComp } from "./FriendComp.ts";
import { FunctionOpenComp } from "./FunctionOpenComp.ts";
import { GuideComp } from "./GuideComp.ts";
import { GuildComp } from "./GuildComp.ts";
import { HorseComp } from "./HorseComp.ts";
import { InstanceComp } from "./InstanceComp.ts";
import { MailComp } from "./MailComp.ts";
import { MoneyTreeComp } from "./MoneyTreeComp.ts";
import { NpcComp } from "./NpcComp.ts";
import { OnLineComp } from "./OnLineComp.ts";
import { PayComp } from "./PayComp.ts";
import { PetComp } from "./PetComp.ts";
import { PrivilegeComp } from "./PrivilegeComp.ts";
import { RealNameComp } from "./RealNameComp.ts";
import { getRootPlayer, setGlobalPlayer } from "./rootPlayer.ts";
import { ServiceRewardComp } from "./ServiceRewardComp.ts";
import { SetComp } from "./SetComp.ts";
import { ShopComp } from "./ShopComp.ts";
import { SigninComp } from "./SigninComp.ts";
import { StoryInstanceComp } from "./StoryInstanceComp.ts";
import { TitleComp } from "./TitleComp.ts";
import { TrainingComp } from "./TrainingComp.ts";
import { VIPComp } from "./VIPComp.ts";
import { WingGemComp } from "./WingGemComp.ts";

/** Widest name. A Chinese character is 2 wide. */
export const NameCharMax = 12;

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
  loginTime = 0;
  logoutTime = 0;
  fightScore = 0;
  level = 1;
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
    const cabin = this.home.getCabinByType(CabinType.Energy)[0];
    return (cabin && DBC.homeEnergyLevel.get(cabin.level)?.expMax) ?? 0;
  }

  isExpFull(): boolean {
    return this.getExp() >= this.getExpMax();
  }

  isCreated(): boolean {
    return this.createTime > 0;
  }

  /** Also ends a ban whose time is over. */
  isForbidChat(): boolean {
    if (this.forbidChatExpiredTime !== 0 && now() > this.forbidChatExpiredTime) this.forbidChatExpiredTime = 0;
    return this.forbidChatExpiredTime !== 0;
  }

  isValidPlayerName(name: string): boolean {
    return name !== "" && calcStringCharNum(name) <= NameCharMax;
  }

  isValidPlayerType(type: number): boolean {
    return type >= 1 && type <= 5;
  }

  updatePlayerFightScore(): number {
    const heroes = Object.values(this.hero.heros);
    this.fightScore = heroes.reduce((sum, hero) => sum + hero.getFightScore(), 0);
    return this.fightScore;
  }
}
