/** A scene file: one node record whose root also holds the timelines and the files that the scene shows. */
export interface SceneFile extends SceneNode {
  animations?: TimelineData[];
  loadList?: string[];
}

export interface SceneNode {
  /** A key of `Kinds`, or the base name of another scene that is nested here. */
  type: string;
  props: Record<string, unknown>;
  /** Unique within the file; timelines address nodes by it. */
  compId: number;
  child?: SceneNode[];
}

export interface TimelineData {
  name: string;
  id: number;
  frameRate: number;
  /** 2 starts it looping as soon as the view is built, 0 waits for code. */
  action: 0 | 2;
  nodes: { target: number; keyframes: Record<string, KeyFrame[]> }[];
}

export interface KeyFrame {
  index: number;
  value: unknown;
  /** Whether the value moves on towards the next key, along `tweenMethod`, or holds until then. */
  tween?: boolean;
  tweenMethod?: string;
  /** Told to listeners when the timeline passes it. */
  label?: string;
}

/** What every node takes. */
export interface Place {
  /** Makes the node a member of its view. */
  var?: string;
  name?: string;
  /** Key of the class that is made in place of the plain kind. */
  runtime?: string;
  /** The cell template of a list, or the mask of its parent. */
  renderType?: "render" | "mask";
  x?: number;
  y?: number;
  width?: number;
  height?: number;
  left?: number;
  right?: number;
  top?: number;
  bottom?: number;
  centerX?: number;
  centerY?: number;
  anchorX?: number;
  anchorY?: number;
  pivotX?: number;
  pivotY?: number;
  scaleX?: number;
  scaleY?: number;
  skewX?: number;
  skewY?: number;
  /** Degrees. */
  rotation?: number;
  alpha?: number;
  visible?: boolean;
  zOrder?: number;
  blendMode?: "add" | "mask";
  gray?: boolean;
  disabled?: boolean;
  mouseEnabled?: boolean;
  mouseThrough?: boolean;
  /** Draws the subtree once and shows the picture until something asks for a refresh. */
  cacheAs?: "bitmap";
}

export interface TextLook {
  text?: string;
  font?: string;
  fontSize?: number;
  color?: string;
  bold?: boolean;
  italic?: boolean;
  underline?: boolean;
  /** Width of the outline. */
  stroke?: number;
  strokeColor?: string;
  align?: "left" | "center" | "right";
  valign?: "top" | "middle" | "bottom";
  /** Pixels between lines. */
  leading?: number;
  wordWrap?: boolean;
  overflow?: "visible" | "hidden" | "scroll" | "shrink";
  bgColor?: string;
  /** Top, right, bottom, left. */
  padding?: string;
}

export interface Picture {
  /** Path of the picture. */
  skin?: string;
  /** Borders that keep their size: "top,right,bottom,left", and ",1" behind to repeat the middle. */
  sizeGrid?: string;
  /** For backdrops: keeps the shape of the picture. */
  covers?: boolean;
}

export interface ButtonLook extends Picture {
  label?: string;
  labelSize?: number;
  /** Colours of the states up, over, down and disabled: "#fff,#fff,#ccc,#888". */
  labelColors?: string;
  labelBold?: boolean;
  labelStroke?: number;
  labelStrokeColor?: string;
  labelAlign?: "left" | "center" | "right";
  /** Pictures of states that lie below each other in the skin. 2: up, selected. 3: up, over, down or selected. */
  stateNum?: 1 | 2 | 3;
  toggle?: boolean;
  selected?: boolean;
}

/** `skin` is the empty bar. */
interface Bar extends Picture {
  /** Picture of the filled part and its borders. */
  barSkin?: string;
  barGrid?: string;
  /** The piece that is dragged along a slider. */
  knobSkin?: string;
  min?: number;
  max?: number;
  value?: number;
  showLabel?: boolean;
}

interface Shape {
  fillColor?: string;
  lineColor?: string;
  lineWidth?: number;
}

/** The node kinds with their own props. */
export interface Kinds {
  View: Place;
  Scene: Place;
  Dialog: Place;
  Box: Place;
  Sprite: Place & { texture?: string };
  VBox: Place & { space?: number; align?: "left" | "center" | "right" };
  HBox: Place & { space?: number; align?: "top" | "middle" | "bottom" };
  Image: Place & Picture;
  Label: Place & TextLook;
  Text: Place & TextLook;
  HTMLDivElement: Place & TextLook & { innerHTML?: string };
  /** Digits and other signs cut from a picture: `sheet` lists the signs of its equal cells. */
  FontClip: Place & Picture & { value?: string; sheet?: string; spaceX?: number; align?: string; direction?: string };
  Button: Place & ButtonLook;
  CheckBox: Place & ButtonLook;
  List: Place & {
    repeatX?: number;
    repeatY?: number;
    spaceX?: number;
    spaceY?: number;
    /** The axis it scrolls along. */
    scroll?: "x" | "y";
    elastic?: boolean;
    centred?: boolean;
    selectEnable?: boolean;
  };
  Panel: Place & { scroll?: "x" | "y" | "both"; elastic?: boolean };
  Tab: Place &
    ButtonLook & { labels?: string; selectedIndex?: number; direction?: "horizontal" | "vertical"; space?: number };
  RadioGroup: Place &
    ButtonLook & { labels?: string; selectedIndex?: number; direction?: "horizontal" | "vertical"; space?: number };
  ViewStack: Place & { selectedIndex?: number };
  ComboBox: Place & ButtonLook & { labels?: string; selectedIndex?: number; visibleNum?: number };
  ProgressBar: Place & Bar;
  HSlider: Place & Bar;
  VSlider: Place & Bar;
  TextInput: Place &
    Picture &
    Pick<TextLook, "text" | "fontSize" | "color" | "bold" | "align" | "padding"> & {
      prompt?: string;
      promptColor?: string;
      maxChars?: number;
      type?: "text" | "password" | "number";
      multiline?: boolean;
      editable?: boolean;
    };
  /** Drawn into the parent, like all shapes. */
  Rect: Place & Shape;
  Circle: Place & Shape & { radius?: number };
  /** Degrees, clockwise from the right. */
  Pie: Place & Shape & { radius?: number; startAngle?: number; endAngle?: number };
  /** "x,y,x,y,…" */
  Lines: Place & Shape & { points?: string };
  Poly: Place & Shape & { points?: string };
  /** A component of the parent node, given all further props. */
  Script: { runtime: string; [prop: string]: unknown };
}

export type Kind = keyof Kinds;
