import "./ArenaBattleCtrl.ts";
import "./ArenaMainCtrl.ts";
import "./ArenaRankCtrl.ts";
import "./ArenaRecordCtrl.ts";
import "./ArenaRewardCtrl.ts";
import "./ArenaSelectHeroCtrl.ts";
