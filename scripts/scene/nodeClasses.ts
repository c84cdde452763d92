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

/** Classes that scenes attach or make by the path of their source file. */
export const NODE_CLASSES = new Set([
  "game/common/prop/SoundScript.ts",
  "game/interface/common/item/IconBigView.ts",
  "game/common/prop/RedHits.ts",
  "game/interface/common/hero/HeroSelectListCtrl.ts",
  "game/interface/common/item/IconView.ts",
  "game/interface/common/list/SelectListView.ts",
  "game/interface/artifacts/view/ArtifactsInsteadBagItem.ts",
  "game/interface/artifacts/view/ArtifactsRingItem.ts",
  "game/interface/guide/view/TaskView.ts",
  "game/common/prop/HandRockBar.ts",
  "game/common/prop/HandSkillBtn.ts",
  "game/common/prop/HandLeftRightBtn.ts",
  "game/common/prop/SlideHandLeftRightBtn.ts",
  "game/common/prop/HeroSelect.ts",
  "game/interface/hero/view/IconFuncBtnView.ts",
  "game/interface/rezirevaro/view/HeroBuffItemView.ts",
  "game/common/prop/HandMoveArea.ts",
  "game/common/prop/HandSkillAndJumpBtns.ts",
]);

/** Everything that a scene may hold beside other scenes. */
export const NODE_KINDS = new Set([...Object.keys(KIND_CLASSES), "Rect", "Circle", "Pie", "Lines", "Poly", "Script"]);
