import "./FriendMainCtrl.ts";
import "./FriendAddCtrl.ts";
import "./FriendApplyCtrl.ts";
import "./FriendFlowerCtrl.ts";
