/*
 * Lays out a page of sample controls in cards, to be looked at and tried by hand: texts, pictures,
 * buttons, lists, values, popups and a crowd of labels. It runs once from top to bottom as the
 * module loads, after `openPage` has finished. Handlers on many of the controls report to `tell`,
 * which writes the latest events into one label at the bottom. A few controls also drive one
 * another, as the slider does the bar and the tab the page stack.
 */
import { skin, skinPath } from "../data/theme/kit.ts";
import { color, looks } from "../data/theme/looks.ts";
import { Box } from "../src/engine/controls/Box.ts";
import { Button } from "../src/engine/controls/Button.ts";
import { CheckBox } from "../src/engine/controls/CheckBox.ts";
import { ComboBox } from "../src/engine/controls/ComboBox.ts";
import { Dialog } from "../src/engine/controls/Dialog.ts";
import { FontClip } from "../src/engine/controls/FontClip.ts";
import { HBox } from "../src/engine/controls/HBox.ts";
import { HSlider } from "../src/engine/controls/HSlider.ts";
import { HtmlText } from "../src/engine/controls/HtmlText.ts";
import { Image } from "../src/engine/controls/Image.ts";
import { Label } from "../src/engine/controls/Label.ts";
import { List } from "../src/engine/controls/List.ts";
import { Panel } from "../src/engine/controls/Panel.ts";
import { ProgressBar } from "../src/engine/controls/ProgressBar.ts";
import { RadioGroup } from "../src/engine/controls/RadioGroup.ts";
import { Tab } from "../src/engine/controls/Tab.ts";
import { TextInput } from "../src/engine/controls/TextInput.ts";
import { VBox } from "../src/engine/controls/VBox.ts";
import { View } from "../src/engine/controls/View.ts";
import { ViewStack } from "../src/engine/controls/ViewStack.ts";
import { VSlider } from "../src/engine/controls/VSlider.ts";
import { startDrag } from "../src/engine/drag.ts";
import { stage } from "../src/engine/Stage.ts";
import type { SceneFile } from "../src/engine/scene/SceneFile.ts";
import type { Timeline } from "../src/engine/scene/Timeline.ts";
import type { Touch } from "../src/engine/Touch.ts";
import { openPage } from "./open.ts";
import { card, put } from "./parts.ts";

await openPage();
stage.draw.rect(0, 0, stage.width, stage.height, "#1b4a55");

// ---- helpers

const log = stage.addChild(new Label());
Object.assign(log, looks.label.light, { x: 20, y: 690 });
const heard: string[] = [];

/** Shows the latest events at the bottom of the page. */
function tell(event: string) {
  heard.unshift(event);
  // Without the minimum a short list would be stretched with empty places. Three events stay
  // three; a ninth pushes out the oldest, which is last because new ones go in front.
  heard.length = Math.min(heard.length, 8);
  log.text = heard.join("  ·  ");
}

// ---- texts

const texts = card("文字", 10, 10, 350, 340);
const long = "风从群岛之间吹过，灯笼精灵们点亮了航线。“起锚！”船长喊道，旧发条便缓缓转动起来。";
put(texts, Label, { ...looks.label.light, text: "普通", x: 20, y: 50 });
put(texts, Label, { ...looks.label.light, bold: true, text: "粗体", x: 80, y: 50 });
put(texts, Label, { ...looks.label.over, fontSize: 20, text: "描边", x: 140, y: 50 });
put(texts, Label, { ...looks.label.link, text: "下划线", x: 200, y: 50 });
put(texts, Label, { ...looks.label.text, bgColor: color.gold, padding: "2,8,2,8", text: "底色", x: 275, y: 48 });
put(texts, Label, { ...looks.label.smallLight, text: long, wordWrap: true, leading: 4, x: 20, y: 84, width: 310 });
// The three labels share one place and one width of 310, so it is the alignment alone that keeps
// their second lines apart.
for (const align of ["left", "center", "right"]) {
  put(texts, Label, { ...looks.label.smallLight, text: `对齐\n${align}`, align, x: 20, y: 176, width: 310 });
}
// The fixed width gives the shrinking its limit: the text has to fit into 150.
put(texts, Label, {
  ...looks.label.light,
  text: "太长的文字会缩小到刚好放得下",
  overflow: "shrink",
  x: 20,
  y: 228,
  width: 150,
});
put(texts, Label, {
  ...looks.label.smallLight,
  ...{ text: long + long, wordWrap: true, overflow: "scroll", bgColor: "#0d2932", padding: "4,8,4,8" },
  ...{ x: 185, y: 228, width: 145, height: 94 },
});
// The escaped &lt;b&gt; is to appear as plain characters, while the <b> after it is markup, so
// both readings stand side by side.
put(texts, HtmlText, {
  ...{ x: 20, y: 262, width: 155, fontSize: 17, color: color.ivory },
  innerHTML: `获得<font color='${color.gold}' style='fontSize:22'>灯芯</font><img src="${skinPath("badge")}" width="18" height="18"/><br/>&lt;b&gt; 与 <b>粗</b>`,
});

// ---- pictures

const pictures = card("图片", 10, 360, 350, 320);
put(pictures, Image, { ...skin("ribbon"), x: 20, y: 50, width: 200 });
put(pictures, Image, { ...skin("card"), x: 20, y: 124, width: 120, height: 60 });
put(pictures, Image, { skin: skinPath("card"), sizeGrid: "28,28,28,28,1", x: 150, y: 124, width: 120, height: 60 });
put(pictures, Image, { skin: "res/kit/nothing.png", x: 280, y: 124, width: 50, height: 60 });
put(pictures, Image, { skin: skinPath("disc"), x: 230, y: 44, width: 64, height: 64, gray: true });
put(pictures, Image, { skin: skinPath("glow"), x: 260, y: 30, width: 80, height: 80, blendMode: "add" });
const clip = put(pictures, FontClip, { skin: skinPath("digitsGold" as never), x: 20, y: 198 });
// Lists the characters that `value` may use. In "+1280" the plus is at index 10 of the sheet, and
// each digit is at the index equal to itself.
clip.sheet = "0123456789+-x.%/:万亿,";
clip.value = "+1280";
const carried = put(pictures, Image, { skin: skinPath("knob"), x: 286, y: 206 });
carried.on("down", (touch: Touch) => startDrag(carried, touch));
carried.on("dragEnd", () => tell("放下"));
put(pictures, Label, { ...looks.label.smallLight, text: "拖我", x: 286, y: 246 });

/**
 * Nodes are tied to children by number: `target: 2` means the image with compId 2. At 24 frames a
 * second the 60 frames last 2.5 seconds, with the turning point at frame 30. Position starts and
 * ends at 20 and rotation goes from 0 to 360, so the last frame looks like the first and a repeat
 * shows no jump.
 */
const swing: SceneFile = {
  ...{ type: "View", compId: 1, props: { x: 20, y: 250, width: 240, height: 50 } },
  child: [
    {
      type: "Image",
      compId: 2,
      props: { var: "img_ball", skin: skinPath("arrow"), anchorX: 0.5, anchorY: 0.5, y: 25 },
    },
  ],
  animations: [
    {
      ...{ name: "ani1", id: 1, frameRate: 24, action: 2 },
      nodes: [
        {
          target: 2,
          keyframes: {
            x: [
              { index: 0, value: 20, tweenMethod: "backInOut" },
              { index: 30, value: 220, tweenMethod: "bounceOut", label: "右" },
              { index: 60, value: 20 },
            ],
            rotation: [
              { index: 0, value: 0 },
              { index: 60, value: 360 },
            ],
          },
        },
      ],
    },
  ],
};
class Swing extends View {
  ani1: Timeline;
  /**
   * The scene is given here as an object in the code, so this view needs no scene file of its own.
   */
  protected override createChildren() {
    this.createView(swing);
  }
}
pictures.addChild(new Swing());

// ---- buttons

const buttons = card("按钮", 370, 10, 350, 340);
/**
 * The label is set after `props`, so `text` wins over a label given there. The same text names the
 * button in the log.
 */
const press = (text: string, props: object) => {
  const button = put(buttons, Button, props);
  button.label = text;
  button.on("click", () => tell(`点击 ${text}`));
  return button;
};
// With anchors of 0.5, x and y mean the middle of the button. A width of 150 around 95 covers 20
// to 170, and the next one around 255 covers 180 to 330, which leaves a gap of 10.
press("确 定", { ...looks.button.gold, x: 95, y: 86, anchorX: 0.5, anchorY: 0.5, width: 150, height: 60 });
press("取 消", { ...looks.button.teal, x: 255, y: 86, anchorX: 0.5, anchorY: 0.5, width: 150, height: 60 });
press("灰色", { ...looks.button.plain, x: 20, y: 126, width: 95, gray: true });
press("禁用", { ...looks.button.plain, x: 125, y: 126, width: 95, disabled: true });
press("开关", { ...looks.button.tab, x: 230, y: 122, width: 100, height: 54 });
const check = put(buttons, CheckBox, {
  ...looks.checkbox.check,
  labelColors: color.ivory,
  label: "自动拾取",
  x: 20,
  y: 188,
});
check.on("change", () => tell(`勾选 ${check.selected}`));
put(buttons, RadioGroup, {
  ...{ ...skin("radio"), labelSize: 20, labelColors: color.ivory, labels: "低,中,高", space: 10, selectedIndex: 1 },
  ...{ x: 20, y: 234, selectHandler: (index: number) => tell(`画质 ${index}`) },
});
/**
 * Made before the tab, whose handler switches it. The pages must stand in the order of the tab's
 * labels, since the index is passed on as it is, and both start at 0.
 */
const pages = put(buttons, ViewStack, { x: 230, y: 188, selectedIndex: 0 });
pages.setItems(
  ["背包页", "技能页"].map((text) => {
    const page = new Box();
    put(page, Label, { ...looks.label.light, text, y: 8 });
    return page;
  }),
);
put(buttons, Tab, {
  ...{ ...looks.tab.tab, labels: "背包,技能", selectedIndex: 0, space: 4, x: 20, y: 276 },
  selectHandler: (index: number) => {
    pages.selectedIndex = index;
    tell(`标签 ${index}`);
  },
});

// ---- lists

const lists = card("列表", 370, 360, 350, 320);
class Row extends Box {
  private readonly ground = put(this, Image, { ...skin("card"), width: 150, height: 40 });
  private readonly text = put(this, Label, { ...looks.label.light, x: 14, y: 7 });

  constructor() {
    super();
    this.size(150, 40);
  }

  /**
   * Sets text, ground and colour on each call, for chosen and unchosen alike, so nothing of an
   * earlier state is left when a row is shown again.
   */
  show(text: string, isChosen: boolean) {
    this.text.text = text;
    Object.assign(this.ground, skin(isChosen ? "cardLight" : "card"));
    this.text.color = isChosen ? color.ink : color.ivory;
  }
}
const rows = put(lists, List, {
  ...{ x: 20, y: 50, width: 150, height: 250, scroll: "y", elastic: true, spaceY: 4, selectEnable: true },
  itemRender: Row,
});
// The number shown is one higher than the index, so the last of the 1000 rows reads 1000, while
// the log of a choice gives the bare index.
rows.renderHandler = (row: Row, index) => row.show(`第${index + 1}行`, index === rows.selectedIndex);
rows.selectHandler = (index) => {
  tell(`选择 ${index}`);
  // The mark depends on `selectedIndex`, which only the render handler looks at. The refresh
  // redraws the rows, so the old one loses its mark and the new one gets it.
  rows.refresh();
};
rows.array = Array.from({ length: 1000 }, (_, i) => i);

class Slot extends Image {
  constructor() {
    super();
    Object.assign(this, { ...skin("slot"), width: 56, height: 56 });
  }
}
const slots = put(lists, List, { x: 184, y: 50, width: 146, height: 56, scroll: "x", spaceX: 6, itemRender: Slot });
// Twenty undefined entries: only their number matters, as no render handler reads them. With 56
// per slot and gaps of 6 they need 1234 of width against the 146 in view, so there is something to
// scroll.
slots.array = Array.from({ length: 20 });

const panel = put(lists, Panel, { x: 184, y: 120, width: 146, height: 180, scroll: "both", elastic: true });
panel.draw.rect(0, 0, 146, 180, "#0d2932");
/**
 * The content is larger than the panel both ways, as scrolling in both directions needs. Five
 * badges of 28 with gaps of 8 take 172 of 146 in width, and twelve lines take 424 of 180 in
 * height.
 */
const column = put(panel, VBox, { space: 8, x: 8, y: 8 });
for (let i = 0; i < 12; i++) {
  const line = put(column, HBox, { space: 8 });
  for (let k = 0; k < 5; k++) put(line, Image, { skin: skinPath("badge"), width: 28, height: 28 });
}

// ---- values

const values = card("数值与输入", 730, 10, 350, 670);
const bar = put(values, ProgressBar, { ...looks.progress.gold, x: 20, y: 56, width: 250, value: 0.4 });
const slider = put(values, HSlider, { ...looks.hslider.brass, x: 20, y: 116, width: 250, showLabel: true });
// The slider counts in hundredths of the bar: 40 on the slider is 0.4 on the bar, which is also
// the value the bar was made with.
slider.changeHandler = (value) => {
  bar.value = value / 100;
};
// Logged on release and not in the change handler, so that one drag does not flood the eight
// places of the log.
slider.on("release", () => tell(`滑块 ${slider.value}`));
slider.value = 40;
put(values, VSlider, {
  ...{ skin: skinPath("slider"), sizeGrid: "6,10,6,10", knobSkin: skinPath("knob"), width: 16, height: 130 },
  ...{ x: 310, y: 60, min: 0, max: 1, tick: 0.1, value: 0.5, showLabel: true },
});
/**
 * The labels go in as one string parted by commas, so a single label cannot hold a comma. Thirty
 * entries against six visible ones make the open list scroll.
 */
const combo = put(values, ComboBox, {
  ...{ ...looks.combo.drop, x: 20, y: 160, width: 200, height: 44, visibleNum: 6, selectedIndex: 0 },
  ...{ labels: Array.from({ length: 30 }, (_, i) => `第${i + 1}章`).join(), sizeGrid: "16,44,16,20" },
});
combo.selectHandler = (index) => tell(`章节 ${index}`);

/**
 * Each key is the `type` of an input, and each value is its prompt, which also names the field in
 * the log.
 */
const fields = { text: "账号", password: "密码", number: "数量" } as const;
// Steps of 60 put the fields at 222, 282 and 342. The last one ends at 392, just above the larger
// field at 404.
Object.entries(fields).forEach(([type, prompt], index) => {
  const field = put(values, TextInput, {
    ...{ ...looks.input.field, type, prompt, maxChars: 12 },
    ...{ x: 20, y: 222 + index * 60, width: 310, height: 50 },
  });
  for (const event of ["focus", "blur", "enter"]) field.on(event, () => tell(`${prompt} ${event}`));
});
put(values, TextInput, {
  ...{ ...looks.input.field, multiline: true, prompt: "写点什么……", fontSize: 18 },
  ...{ x: 20, y: 404, width: 310, height: 110 },
});

// ---- popups

class Note extends Dialog {
  /**
   * Each note can open a further one, and its own button closes that note alone. The handlers are
   * arrow functions, so `this` remains the note they were made for.
   */
  constructor() {
    super();
    this.size(420, 260);
    put(this, Image, { ...skin("panel"), width: 420, height: 260 });
    put(this, Label, { ...looks.label.heading, text: "提示", centerX: 0, y: 40 });
    put(this, Label, { ...looks.label.text, text: "点击背景也能关闭。", centerX: 0, y: 100 });
    const more = put(this, Button, { ...looks.button.teal, x: 40, y: 166, width: 160, label: "再开一个" });
    more.on("click", () => openNote());
    const close = put(this, Button, { ...looks.button.gold, x: 220, y: 166, width: 160, label: "关 闭" });
    close.on("click", () => this.close());
    this.closeHandler = () => tell("弹窗已关闭");
  }
}
/**
 * Makes a new note for each call, so several can be open at once. The constructor above may name
 * this constant before it is set, because it is read only on a click.
 */
const openNote = () => new Note().popup();
const opener = put(values, Button, { ...looks.button.gold, x: 20, y: 540, width: 200, label: "打开弹窗" });
opener.on("click", openNote);

// ---- many texts

const crowd = card("两百个标签", 1090, 10, 340, 670);
/**
 * Five columns and forty lines. The last label, i = 199, is at x = 268 and y = 633, still inside
 * the card of 340 by 670.
 */
const counters = Array.from({ length: 200 }, (_, i) =>
  put(crowd, Label, { ...looks.label.smallLight, fontSize: 14, x: 16 + (i % 5) * 63, y: 48 + Math.floor(i / 5) * 15 }),
);
let ticks = 0;
/**
 * Changes ten of the 200 labels at each tick, spread evenly: the first tick takes 19, 39 and so on
 * up to 199, the next one 18, 38 and so on. A given label changes every 20 ticks, which is about
 * two seconds at 100 ms a tick.
 */
const count = () => {
  ticks++;
  counters.forEach((label, i) => {
    if ((i + ticks) % 20 === 0) label.text = `云${ticks}`;
  });
};
counters.forEach((label, i) => {
  label.text = `云${i}`;
});
setInterval(count, 100);

// Lets scripts and the browser console reach the stage, which is otherwise private to the modules.
Object.assign(globalThis, { stage });
