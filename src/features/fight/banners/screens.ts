import "./BattleStartCtrl.ts";
import "./CountDownCtrl.ts";
import "./CutscenesCtrl.ts";
import "./LeaderAppearCtrl.ts";
import "./SettlementCtrl.ts";
import "./WaveCtrl.ts";
import "./BossAppearCtrl.ts";
