/** Where the class of each node kind lives in the engine. */
export const KIND_CLASSES: Record<string, string> = {
  View: "View",
  Scene: "View",
  Dialog: "Dialog",
  Box: "Box",
  Sprite: "Sprite",
  VBox: "VBox",
  HBox: "HBox",
  Image: "Image",
  Label: "Label",
  Text: "Label",
  HTMLDivElement: "HtmlText",
  FontClip: "FontClip",
  Button: "Button",
  CheckBox: "CheckBox",
  List: "List",
  Panel: "Panel",
  Tab: "Tab",
  RadioGroup: "RadioGroup",
  ViewStack: "ViewStack",
  ComboBox: "ComboBox",
  ProgressBar: "ProgressBar",
  HSlider: "HSlider",
  VSlider: "VSlider",
  TextInput: "TextInput",
};

/** Classes that scenes attach or make, by the key that stands in scene files, and where each lives in `src/`. */
export const NODE_CLASSES: Record<string, string> = {
  "game/common/prop/CloseScript.ts": "ui/prop/CloseScript.ts",
  "game/common/prop/SoundScript.ts": "ui/prop/SoundScript.ts",
  "game/common/prop/RedHits.ts": "ui/red/RedHits.ts",
  "game/common/prop/HeroSelect.ts": "ui/hero/HeroSelect.ts",
  "game/interface/common/item/IconView.ts": "ui/icon/IconView.ts",
  "game/interface/common/item/IconBigView.ts": "ui/icon/IconBigView.ts",
  "game/interface/common/hero/HeroSelectListCtrl.ts": "ui/hero/HeroSelectListCtrl.ts",
  "game/interface/common/list/SelectListView.ts": "ui/list/SelectListView.ts",
  "game/interface/artifacts/view/ArtifactsInsteadBagItem.ts": "features/gear/artifacts/ArtifactsInsteadBagItem.ts",
  "game/interface/artifacts/view/ArtifactsRingItem.ts": "features/gear/artifacts/ArtifactsRingItem.ts",
  "game/interface/guide/view/TaskView.ts": "features/quests/log/TaskView.ts",
  "game/interface/hero/view/IconFuncBtnView.ts": "ui/icon/IconFuncBtnView.ts",
  "game/interface/rezirevaro/view/HeroBuffItemView.ts": "features/fight/hud/HeroBuffItemView.ts",
  "game/common/prop/HandRockBar.ts": "ui/prop/HandRockBar.ts",
  "game/common/prop/HandSkillBtn.ts": "features/fight/hands/widgets/HandSkillBtn.ts",
  "game/common/prop/HandLeftRightBtn.ts": "features/fight/hands/widgets/HandLeftRightBtn.ts",
  "game/common/prop/SlideHandLeftRightBtn.ts": "features/fight/hands/widgets/SlideHandLeftRightBtn.ts",
  "game/common/prop/HandMoveArea.ts": "features/fight/hands/widgets/HandMoveArea.ts",
  "game/common/prop/HandSkillAndJumpBtns.ts": "features/fight/hands/widgets/HandSkillAndJumpBtns.ts",
};

/** Everything that a scene may hold beside other scenes. */
export const NODE_KINDS = new Set([...Object.keys(KIND_CLASSES), "Rect", "Circle", "Pie", "Lines", "Poly", "Script"]);
