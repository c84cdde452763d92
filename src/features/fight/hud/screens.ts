import "./CombatCtrl.ts";
import "./LevelStarChangeCtrl.ts";
import "./PauseCtrl.ts";
import "./AirshiHpTopUICtrl.ts";
import "./BossBarCtrl.ts";
import "./HeroBuffItemView.ts";
import "./NewsCtrl.ts";
