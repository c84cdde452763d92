import "./GuildCityCtrl.ts";
import "./GuildHallCtrl.ts";
import "./GuildIconCtrl.ts";
import "./GuildInformationCtrl.ts";
import "./GuildMainCtrl.ts";
import "./GuildSettingCtrl.ts";
import "./GuildSetUpCtrl.ts";
import "./GuildTaskCtrl.ts";
