import "./CharacterInfoCtrl.ts";
import "./NpcChatCtrl.ts";
import "./NpcTaskChatCtrl.ts";
