import "./pages/ExperiencedAchievesCtrl.ts";
import "./pages/ExperiencedAdventureCtrl.ts";
import "./pages/ExperiencedDailyCtrl.ts";
import "./pages/ExperiencedHeroTaskCtrl.ts";
import "./pages/ExperiencedMainCtrl.ts";
import "./pages/ExperiencedNoviceTaskCtrl.ts";
