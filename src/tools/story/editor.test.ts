/*
 * Drives the whole editor as a user would: presses, typing and keys go in through the input
 * modules, and results are read from the story, the notices and the world. A new view is opened
 * before each test, refilling `view` and `editor`, and the world is destroyed afterwards. Playback
 * and long presses advance only when a test moves `clock` on, while loading is awaited by polling.
 * Tests that need actors must first go through `enter`.
 */
import { afterEach, beforeAll, beforeEach, describe, expect, test, vi } from "vitest";
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { loadSetting } from "../../common/loadSetting.ts";
import { RV } from "../../common/RV.ts";
import { ConfigJsonCtrl } from "../../config/ConfigJsonCtrl.ts";
import { clock } from "../../engine/Clock.ts";
import type { ComboBox } from "../../engine/controls/ComboBox.ts";
import { Label } from "../../engine/controls/Label.ts";
import type { TextInput } from "../../engine/controls/TextInput.ts";
import { input } from "../../engine/Input.ts";
import { keyboard } from "../../engine/keyboard.ts";
import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import { loadScenePack } from "../../engine/scene/scenePack.ts";
import type { Touch } from "../../engine/Touch.ts";
import type { StoryCommand } from "../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../story/timeline/commands.ts";
import { UiCtrl } from "../../ui/UiCtrl.ts";
import { current } from "../../world/current.ts";
import type { EditAnimationCtrl } from "./EditAnimationCtrl.ts";
import { EditAnimationView } from "./EditAnimationView.ts";
import { EditStoryCFGHandlerView } from "./EditStoryCFGHandlerView.ts";
import { UIMgr } from "./UIMgr.ts";
import "../../engine/pictures.ts";
import "../../engine/skeleton/skeletons.ts";
import "../../start/sceneScripts.ts";

const { Move, PopoChatter, TurnAround, ActorGoDie } = StoryCMDTypeEnum;

let editor: EditAnimationCtrl;
let view: EditAnimationView;

beforeAll(async () => {
  // `error` is left out, so that kind still prints.
  for (const kind of ["log", "debug", "warn"] as const) vi.spyOn(console, kind).mockReturnValue();
  // Must come before the first view, whose constructor already calls `RV.DB.LoadJson`.
  Object.assign(RV, { UI: UiCtrl, DB: ConfigJsonCtrl });
  await Promise.all([loadScenePack(), loadSetting()]);
});
async function open() {
  view = new EditAnimationView();
  // The controller is made in an event handler after the tables load, so it isn't there when the
  // constructor returns.
  await vi.waitFor(() => expect(view.control).toBeTruthy());
  editor = view.control;
}
beforeEach(open);
afterEach(() => {
  current.world?.destroy();
  current.world = undefined;
});

// ---- what a user does

const middle = (node: Node) => node.toStage(node.width / 2, node.height / 2);

function click(node: Node, right = false) {
  const { x, y } = middle(node);
  input.down(x, y, 0, right);
  input.up(x, y, 0, right);
}

/**
 * Takes the first entry that contains the text. Setting `selectedIndex` directly lets the box's
 * handler run, which `pick` would suppress.
 */
function choose(combo: ComboBox, text: string) {
  const index = combo.labels.split(",").findIndex((label) => label.includes(text));
  expect(index, text).toBeGreaterThanOrEqual(0);
  combo.selectedIndex = index;
}

function type(field: TextInput, text: string) {
  field.focus();
  field.typed(text);
  field.blur();
}

function press(code: number) {
  const key = { code, repeated: false, shift: false, ctrl: false, alt: false };
  keyboard.press(key);
  keyboard.release(key);
}

/** Points at a frame of a row of the timeline. */
function point(row: number, frame: number) {
  // Half a frame to the right hits the middle of a column: frame 6 is pointed at 6.5 widths. The
  // mouse only moves, as the timeline's keys act on what lies under it.
  const { eachFrameDis, pitch } = editor.timeline;
  const { x, y } = view.panel_timeLineFrame.toStage((frame + 0.5) * eachFrameDis, (row + 0.3) * pitch);
  input.move(x, y);
}

const notices = () => stage.children.filter((node) => node instanceof Label).map((label) => label.text);

/** Chooses a chapter and its first story, and waits for the map. */
async function enter(chapter: string) {
  choose(view.comboBox_changeChapter, chapter);
  view.comboBox_changeStory.selectedIndex = 0;
  await vi.waitFor(() => {
    // Loading the map needs frames to pass, so every try steps the clock. Filled actor labels are
    // the sign that the map is ready.
    clock.step(16);
    expect(view.comboBox_worldActors.labels).toBeTruthy();
  }, 20_000);
}

/**
 * `fill` runs between opening the form and saving, when the fields belong to this command.
 */
function save(kind: StoryCMDTypeEnum, fill = () => {}) {
  click(view.node(`cmd_${kind}`)!);
  fill();
  click(view.btn_saveCMD);
}

/**
 * The list is new at each call, but the commands in it are the stored objects, so they can be
 * handed to `moveCMD` or compared by identity.
 */
const commands = (tid = 999): StoryCommand[] => editor.data.getCMDByTid(tid) ?? [];

describe("in the opening tale", () => {
  beforeEach(() => enter("坠船之夜"));

  test("a scene is staged, played and taken back, and its people stay", async () => {
    const hero = editor.stage.hero!;
    choose(view.comboBox_worldActors, "God");
    const x = Math.round(hero.x);
    save(Move, () => {
      type(view.textInput_move_actorMoveTarget, `${x + 200},${hero.y}`);
      type(view.textInput_move_actorMoveFrameStartPos, `${x},${hero.y}`);
    });
    save(PopoChatter, () => type(view.textInput_popoChatter, "走吧"));
    save(ActorGoDie);
    // At 24 frames a second, frame 40 comes after about 1.7 seconds, so he is still to be seen at
    // the first check, after one second.
    editor.data.moveCMD(commands()[2], 40);
    expect(commands().map(({ CMDType }) => CMDType)).toEqual([Move, PopoChatter, ActorGoDie]);

    click(view.btn_timeLinePlay);
    clock.run(1000);
    expect(hero.x).toBeGreaterThan(x + 20);
    // One second is 24 frames; 20 leaves some slack.
    expect(editor.timeline.pointer.curFramePointIndex).toBeGreaterThan(20);
    clock.run(3000);
    // After a run the world is paused again and the timeline takes the mouse.
    const isFree = () => !editor.isPlaying && current.world!.pause && view.panel_timeLineCon.mouseEnabled;
    expect(isFree()).toBe(true);
    // The command only makes him invisible. He stays alive, so that going back to the start can
    // show him again.
    expect([hero.alive, hero.skeletonBody.alpha]).toEqual([true, 0]);

    click(view.btn_timeLineInit);
    expect([Math.round(hero.x), hero.skeletonBody.alpha]).toEqual([x, 1]);

    const ruler = view.panel_timeLineFrameKey.toStage(30 * editor.timeline.eachFrameDis, 10);
    // Two presses with no time between them count as a double click on frame 30 of the ruler.
    for (let i = 0; i < 2; i++) {
      input.down(ruler.x, ruler.y);
      input.up(ruler.x, ruler.y);
    }
    expect([editor.isPlaying, editor.timeline.pointer.curFramePointIndex]).toEqual([true, 30]);
    // The clock hasn't run since the double click, so what comes before frame 30 must have been
    // caught up with at once.
    expect(hero.x).toBeGreaterThan(x + 20);
    click(view.btn_timeLineInit);

    click(view.btn_timeLinePlay);
    clock.run(500);
    // Half a second is 12 frames, well before the last command, so the next click interrupts a
    // running story.
    expect(isFree()).toBe(false);
    click(view.btn_timeLineInit);
    expect(isFree()).toBe(true);
  });

  test("townsfolk keep one row each, whoever edits them", () => {
    choose(view.comboBox_worldActors, "小萤");
    save(TurnAround);
    save(PopoChatter);
    choose(view.comboBox_worldActors, "莫船长");
    save(TurnAround);
    // Three commands make two rows: the second one for the same person joins the first instead of
    // opening a row.
    expect(Object.values(editor.data.storyDatas.Datas).map((list) => list?.length)).toEqual([2, 1]);
  });

  test("a command that is edited keeps its actor and its frame", async () => {
    const tid = 130002;
    choose(view.comboBox_changeTrigger, "88810");
    await vi.waitFor(() => expect(commands(tid)).not.toEqual([]));
    // Saving an edit puts a new object in the list, so this one keeps the old values for the
    // comparisons below.
    const before = commands(tid).find(({ CMDType }) => CMDType === PopoChatter)!;
    editor.edit(before);
    expect(view.textInput_popoChatter.text).toBe(before.ChatContent);
    type(view.textInput_popoChatter, "换一句话");
    click(view.btn_saveCMD);
    const after = commands(tid).find(({ ChatContent }) => ChatContent === "换一句话")!;
    expect(after).toMatchObject({ FrameIndex: before.FrameIndex, Tid: tid, ActorId: before.ActorId });
    press(90);
    // Undo brings back a clone, so only the content can be compared, not the identity.
    expect(commands(tid)).toContainEqual(before);
  });

  test("what a lost page leaves unfinished can be gone on with", async () => {
    choose(view.comboBox_worldActors, "God");
    save(TurnAround);
    // The draft is written at the end of a frame; without this step there would be nothing to find
    // again.
    clock.step(16);
    view.destroy();
    await open();
    const asked = vi.fn();
    // The function serves as both the listener's owner and its handler, and the same pair takes it
    // off again.
    E.on(Evt.UI_CONFIRM, asked, asked);
    await enter("坠船之夜");
    expect(commands()).toEqual([]);
    // The question's second argument carries what happens on a yes. Until it is run, the story
    // stays empty.
    asked.mock.lastCall![1].run();
    await vi.waitFor(() => expect(commands()).toHaveLength(1));
    E.off(Evt.UI_CONFIRM, asked, asked);
  });

  test("work that was never exported isn't thrown away unasked", async () => {
    choose(view.comboBox_worldActors, "God");
    save(TurnAround);
    view.comboBox_changeTrigger.selectedIndex = 0;
    // Gives an asynchronous handler a turn before the story is looked at.
    await Promise.resolve();
    expect(commands()).toHaveLength(1);
  });
});

describe("the timeline", () => {
  // The duration makes a command several frames long, so pointing a little behind its start still
  // hits it.
  const at = (FrameIndex: number, CMDType = PopoChatter, ms = 1000): StoryCommand => ({
    FrameIndex,
    CMDType,
    Tid: 999,
    ActorType: 2,
    ChatDuraTime: ms,
  });

  test("copies, cuts, pastes and deletes what lies under the mouse", () => {
    // Integer keys are listed in ascending order, so actor 7 has row 0 and actor 999 row 1,
    // although 999 was saved first.
    editor.data.saveNewCMD(at(5), { ...at(0), Tid: 7 });
    // Folded actors show no single commands.
    point(1, 5);
    press(67);
    expect(notices()).toEqual(["鼠标未选取目标，复制失败！"]);
    // Unfolds the actor, whose commands now appear in the row below his own, row 2.
    editor.timeline.fold(999);
    point(2, 6);
    press(67);
    point(0, 30);
    press(86);
    // The copy goes to the actor and frame under the mouse, not to those it was taken from.
    expect(commands(7).map(({ FrameIndex }) => FrameIndex)).toEqual([0, 30]);
    point(2, 6);
    press(88);
    // The cut command was his only one, so his whole row goes with it.
    expect(commands()).toEqual([]);
    point(0, 500);
    press(46);
    expect(notices().at(-1)).toBe("鼠标未选取目标，删除失败！");
  });

  test("a long press takes a command to another frame, a short one opens it", () => {
    editor.data.saveNewCMD(at(5));
    editor.timeline.fold(999);
    const hold = (ms: number, to: number) => {
      // Somewhere in its middle
      point(1, commands()[0].FrameIndex + 3);
      const { mouseX, mouseY } = stage;
      input.down(mouseX, mouseY);
      clock.run(ms);
      // Keeps the distance of 3 at which it was grabbed: taken at 8 and let go at 33, a command
      // moves from 5 to 30.
      point(1, to + 3);
      input.up(stage.mouseX, stage.mouseY);
    };
    // 200 ms is still too short to drag, 400 ms is enough.
    hold(200, 30);
    expect(commands()[0].FrameIndex).toBe(5);
    hold(400, 30);
    expect(commands()[0].FrameIndex).toBe(30);
    hold(10, 30);
    // Moving changes the command in place, so the form holds the very object that is stored.
    expect(editor.forms.edited).toBe(commands()[0]);
  });

  test("builds only what is near the view, of however many commands", () => {
    // Gives 20 actors 50 commands each, 140 frames apart within a row, the last one at frame 6993.
    editor.data.saveNewCMD(...Array.from({ length: 1000 }, (_, i) => ({ ...at(i * 7), Tid: i % 20 })));
    for (let tid = 0; tid < 20; tid++) editor.timeline.fold(tid);
    const frames = view.panel_timeLineFrame.childByName("img_frameKeyContainer")!;
    const built = () => frames.childCount;
    expect(built()).toBeGreaterThan(0);
    expect(built()).toBeLessThan(100);
    // Far from the start there must be commands too, so they are built anew while scrolling.
    editor.timeline.scrollX(-30_000);
    expect(built()).toBeGreaterThan(0);
  });
});

test("a chapter of the random road offers the maps that its outline names", async () => {
  choose(view.comboBox_changeChapter, "漂流岛");
  // The maps are offered only after loading, and in the outline's order.
  await vi.waitFor(() => expect(view.comboBox_changeStory.labels).toMatch(/id:401.*id:402/));
});

describe("the forms", () => {
  beforeEach(() => enter("坠船之夜"));

  test("take places from the map, and beginnings from the ground below", () => {
    choose(view.comboBox_worldActors, "God");
    click(view.cmd_4);
    const alt = { code: 18, repeated: false, shift: false, ctrl: false, alt: true };
    const target = view.textInput_move_actorMoveTarget;
    target.focus();
    // Without a place picked on the map, focusing leaves the field empty.
    expect(target.text).toBe("");
    target.blur();
    keyboard.press(alt);
    const { hero } = editor.stage;
    // The point lies 30 above the hero's position, so that the place picked and the ground below
    // it differ.
    const { x, y } = current.world!.root.toStage(hero!.x, hero!.y - 30);
    input.down(x, y);
    input.up(x, y);
    target.focus();
    const [left, top] = target.text.split(",").map(Number);
    expect([Math.abs(left - hero!.x) < 3, Math.abs(top - hero!.y + 30) < 3]).toEqual([true, true]);
    view.textInput_move_actorMoveFrameStartPos.focus();
    // The beginning keeps the picked x but takes the height of the ground, here the hero's own.
    expect(view.textInput_move_actorMoveFrameStartPos.text).toBe(`${left},${hero!.y}`);
    editor.testNavi({ stageX: x, stageY: y } as Touch);
    expect(current.world!.clickEvent.platform).toBe(hero!.platform);
    // The keyboard is shared, so a key still held would reach into later tests.
    keyboard.release(alt);
  });

  test("words in a number's place are told, and the command plays without it", () => {
    choose(view.comboBox_worldActors, "God");
    save(StoryCMDTypeEnum.CameraMove, () => type(view.textInput_camera_cameraScale, "近"));
    expect(notices()).toContain("“近”不是数字，按空值处理");
    click(view.btn_timeLinePlay);
    clock.run(500);
    // Fails for 0 and for NaN as well, which a word taken as a number would give.
    expect(current.world!.camera.scale).toBeGreaterThan(0.5);
  });

  test("tell what is missing", () => {
    click(view.cmd_2);
    expect(notices()).toContain("请选中操作目标");
    choose(view.comboBox_worldActors, "God");
    // One pair of coordinates is a single point, and a path needs two.
    save(StoryCMDTypeEnum.ShowEff, () => type(view.textInput_showEff_movePoints, "1,2"));
    expect(notices()).toContain("路径点少于二，动不起来");
    expect(commands()).toEqual([]);
  });
});

describe("the text of a story", () => {
  // Hides the outer `open` within this block. A dialog opened earlier is closed by `UIMgr` when
  // the next of its kind opens.
  const open = (button: Node) => {
    click(button);
    return UIMgr.getOpenUI(EditStoryCFGHandlerView)!;
  };

  test("goes out and comes in; nonsense leaves the story alone", () => {
    expect(open(view.btn_exportCFG).textInput_cfg.text).toBe('{"FrameRate":24,"Datas":{}}');
    const dialog = open(view.btn_importCFG);
    dialog.textInput_cfg.text = '{"Datas":{"1":[{}]}}';
    click(dialog.btn_sure);
    // Reading fails before anything is loaded, and the dialog stays open, so the same one is used
    // again below.
    expect(notices().at(-1)).toMatch(/^无法导入/);
    dialog.textInput_cfg.text =
      '{"FrameRate":10,"Datas":{"999":[{"CMDType":9,"FrameIndex":3,"Tid":999,"ActorType":2}]}}';
    click(dialog.btn_sure);
    expect(UIMgr.getOpenUI(EditStoryCFGHandlerView)).toBeUndefined();
    expect(commands()).toHaveLength(1);
  });
});
