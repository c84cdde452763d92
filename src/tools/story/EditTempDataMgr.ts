import { LocalStorageMgr } from "../../common/LocalStorageMgr.ts";
import { clock } from "../../engine/Clock.ts";
import type { StoryCommand, StoryTimeline } from "../../story/timeline/commands.ts";
import { checkStory, commandsOf } from "./readStory.ts";
import { addressOf } from "./StoryStage.ts";

type Commands = (StoryCommand | null)[];

const editStoryStorageKey = "EditStoryStorageKey";
/** Each map's story has its own, since two pages may be open. */
const draftKey = (storyId: number) => `EditStoryDraftKey${storyId}`;
/** Frames that the timeline shows behind the last command. */
const ROOM_BEHIND = 50;

/** The story that is being edited. Every change goes through here and leaves the state before it for the undo key. */
export class EditTempDataMgr {
  /** Frames that the timeline shows. */
  maxFrame = 160;
  readonly frameRate = 24;
  /** Hears every change. */
  refreshTimeLinePanel = () => {};
  /** The map's story that is edited. */
  private storyId = 0;
  /** Whether there is something that has not been exported yet. */
  isTouched = false;

  private story: StoryTimeline = this.emptyStory();
  /** What is stored may be another page's. */
  private before?: StoryTimeline = undefined;
  private nextOid = 0;
  private copiedFrame?: StoryCommand = undefined;
  private copiedActor?: readonly StoryCommand[] = undefined;

  private emptyStory(): StoryTimeline {
    return { FrameRate: this.frameRate, Datas: {} };
  }

  // ---- the document

  get storyDatas(): StoryTimeline {
    return this.story;
  }
  /** The one before can be had back. */
  set storyDatas(story: StoryTimeline) {
    this.change(() => {
      this.story = story;
    });
  }

  /** Takes over a story that lies elsewhere too. */
  load(story: StoryTimeline) {
    this.storyDatas = story;
    this.settle();
  }

  /** Begins anew for the story of another map. */
  clear(storyId = 0) {
    this.storyId = storyId;
    this.story = { ...this.story, Datas: {} };
    this.isTouched = false;
    this.changed();
  }

  private change(make: () => void) {
    this.saveStorageDate();
    make();
    this.isTouched = true;
    clock.endOfFrame(this, this.keepDraft);
    this.changed();
  }

  private changed() {
    const last = commandsOf(this.story).reduce((most, { FrameIndex }) => Math.max(most, FrameIndex), 0);
    if (last > this.maxFrame - ROOM_BEHIND) this.maxFrame = last + ROOM_BEHIND;
    this.refreshTimeLinePanel();
  }

  getNewStoryDataCMD(): Pick<StoryCommand, "Oid"> {
    return { Oid: this.nextOid++ };
  }

  getCMDByTid(tid: number): StoryCommand[] | undefined {
    const commands = this.story.Datas[tid]?.filter((command) => command !== null);
    return commands?.length ? commands : undefined;
  }

  /** Under its own key, whatever the command says. */
  private listOf(command: StoryCommand): [key: string, commands: Commands] | undefined {
    for (const [key, commands] of Object.entries(this.story.Datas)) {
      if (commands?.includes(command)) return [key, commands];
    }
    return undefined;
  }

  has(command: StoryCommand): boolean {
    return this.listOf(command) !== undefined;
  }

  /** The row of somebody who is known by his kind alone, if he has one. */
  rowOf({ ActorId, ActorType }: StoryCommand): number | undefined {
    if (ActorId === undefined) return undefined;
    const known = commandsOf(this.story).find((each) => each.ActorId === ActorId && each.ActorType === ActorType);
    const key = known && this.listOf(known)?.[0];
    return key === undefined ? undefined : Number(key);
  }

  saveNewCMD(...added: StoryCommand[]) {
    this.change(() => {
      const { Datas } = this.story;
      for (const command of added) {
        Datas[command.Tid] ??= [];
        Datas[command.Tid]!.push(command);
        sortByFrame(Datas[command.Tid]!);
      }
    });
  }

  changeCMD(before: StoryCommand, after: StoryCommand) {
    const list = this.listOf(before)?.[1];
    if (!list) return;
    this.change(() => {
      list[list.indexOf(before)] = after;
      sortByFrame(list);
    });
  }

  /** The command keeps its place among those of its actor. */
  moveCMD(command: StoryCommand, frame: number) {
    this.change(() => {
      command.FrameIndex = frame;
    });
  }

  deleteOneCMD(command: StoryCommand) {
    const found = this.listOf(command);
    if (!found) return;
    const [key, list] = found;
    this.change(() => {
      list.splice(list.indexOf(command), 1);
      if (list.length === 0) delete this.story.Datas[key];
    });
  }

  deleteAllObjCMDs(tid: number) {
    this.change(() => {
      delete this.story.Datas[tid];
    });
  }

  // ---- what a page that goes by accident leaves for the next one

  private keepDraft() {
    if (this.isTouched) LocalStorageMgr.inst.setJSON(draftKey(this.storyId), this.story);
  }

  /** What was left unfinished of a map's story. */
  draftOf(storyId: number): StoryTimeline | undefined {
    return readable(LocalStorageMgr.inst.getJSON(draftKey(storyId)));
  }

  /** What there is now lies elsewhere too, or isn't wanted. */
  settle() {
    this.isTouched = false;
    LocalStorageMgr.inst.removeItem(draftKey(this.storyId));
  }

  // ---- the state before

  saveStorageDate() {
    this.before = structuredClone(this.story);
    LocalStorageMgr.inst.setJSON(editStoryStorageKey, this.story);
  }

  getStorageDate(): StoryTimeline | undefined {
    return this.before ?? readable(LocalStorageMgr.inst.getJSON(editStoryStorageKey));
  }

  /** Takes turns with the state before. Answers whether there was one. */
  undo(): boolean {
    const before = this.getStorageDate();
    if (before) this.storyDatas = before;
    return before !== undefined;
  }

  // ---- copies, as things were at that moment

  /** A copy for an actor who is there already. He may not know the animation. */
  fitted(command: StoryCommand, tid: number, FrameIndex = command.FrameIndex): StoryCommand {
    const { ActorId, SpawnerId, SpawnerIndex, ...what } = structuredClone(command);
    const { Action } = what;
    const address = addressOf(this.getCMDByTid(tid)?.[0] ?? command);
    return { ...what, ...address, Tid: tid, FrameIndex, ...(Action && { Action: "idle" }) };
  }

  get tempCopyFrameData(): StoryCommand | undefined {
    return this.copiedFrame;
  }
  set tempCopyFrameData(command: StoryCommand | undefined) {
    this.copiedFrame = structuredClone(command);
  }

  get tempCopyOneActorData(): readonly StoryCommand[] | undefined {
    return this.copiedActor;
  }
  set tempCopyOneActorData(commands: readonly StoryCommand[] | undefined) {
    this.copiedActor = structuredClone(commands);
  }
}

/** What can't be read counts as never stored. */
function readable(stored: unknown): StoryTimeline | undefined {
  try {
    return checkStory(stored);
  } catch {
    return undefined;
  }
}

const sortByFrame = (commands: Commands) => commands.sort((a, b) => (a?.FrameIndex ?? 0) - (b?.FrameIndex ?? 0));
