/*
 * Turns a choice in one of three combo boxes into the content of the next: chapter, then story,
 * then trigger. Choosing a chapter only fills the story list, choosing a story changes the map
 * through the worlds, and choosing a trigger hands its animation to the editor. A box reports an
 * index, which is looked up in the id list kept here for that box, so a box and its ids have to be
 * filled together. Story and trigger choices wait for the editor's consent, and a refusal puts the
 * box back to the last accepted index.
 */
import { elementsIn } from "../../../common/elementsIn.ts";
import { DB } from "../../../config/DB.ts";
import type { Row } from "../../../config/rows.ts";
import { loader } from "../../../engine/Loader.ts";
import type { EditAnimationUI } from "../../../ui/resui/Interface/editGameStory.ts";
import { offer, pick } from "../combo.ts";
import type { EditWorlds } from "./EditWorlds.ts";

const entry = (id: number, name: string) => ` id:${id}  name:${name}`;

/** The tags of all rooms of an outline, a room before those that it leads to. */
function tagsIn(room: Element): string[] {
  // One attribute can hold several tags: "a & b" with an inner room "c" gives a, b, c.
  const own = (room.getAttribute("text") ?? "").split("&").map((tag) => tag.trim());
  return [...own, ...elementsIn(room).flatMap(tagsIn)];
}

async function loadRandomOpml(id: number): Promise<string[]> {
  const outline = await new Promise<Document | undefined>((resolve) => {
    loader.load<Document>(`dynamic/datas/map/random/${id}.opml`, resolve);
  });
  const body = outline?.getElementsByTagName("body")[0];
  const first = body && elementsIn(body)[0];
  // No document, no body and an empty body all end here; the chapter handler catches it and shows
  // a notice.
  if (!first) throw new Error(`outline ${id} can't be had`);
  return tagsIn(first);
}

/** The lists over the map: a chapter, one of its stories, and the scenes that are staged in it. */
export class StoryChoice {
  private readonly _allChapterIds: number[] = [];
  private _curChapterId = 0;
  private _allStoryIds: readonly number[] = [];
  private _triggerIds: number[] = [];
  /** Places in the lists, to go back to for whoever stays. */
  private story = -1;
  /**
   * -1 as long as no choice has been accepted.
   */
  private trigger = -1;

  constructor(
    private readonly view: EditAnimationUI,
    private readonly worlds: EditWorlds,
    private readonly editor: {
      /** Asks whether what is being edited may go. */
      mayLeave(): Promise<boolean>;
      /** The map is about to change to that of a story. */
      leave(storyId: number): void;
      /** Shows a scene of the tables. */
      load(animation: string): void;
      tell(notice: string): void;
    },
  ) {
    const { comboBox_changeChapter, comboBox_changeStory, comboBox_changeTrigger } = view;
    const entries: string[] = [];
    DB.StoryInstanceEasyChapterJson.foreach(({ id, name }) => {
      this._allChapterIds.push(id);
      entries.push(entry(id, name));
      return true;
    });
    offer(comboBox_changeChapter, entries);
    offer(comboBox_changeStory, []);
    offer(comboBox_changeTrigger, []);
    comboBox_changeChapter.selectHandler = (index) => void this.onChangeChapterHandler(index);
    comboBox_changeStory.selectHandler = (index) => void this.onChangeStoryHandler(index);
    comboBox_changeTrigger.selectHandler = (index) => void this.onChangeTriggerHandler(index);
  }

  private get chapter(): Row<"storyInstanceEasyChapter"> | undefined {
    return DB.StoryInstanceEasyChapterJson.get(this._curChapterId);
  }

  async onChangeChapterHandler(index: number) {
    const id = this._allChapterIds[index];
    this._curChapterId = id;
    // Emptied before the outline is awaited, so that no story of the former chapter can be chosen
    // meanwhile.
    this.offerStories([]);
    const { chapter } = this;
    if (!chapter) return;
    const { stroyIds, randomMap } = chapter;
    if (!randomMap) {
      this.offerStories(stroyIds, 1);
      return;
    }
    try {
      // For a random chapter the first story id is the number of its outline file.
      const tags = await loadRandomOpml(stroyIds[0]);
      // Another chapter may have been chosen since.
      if (this._curChapterId !== id) return;
      const ids: number[] = [];
      DB.StoryInstanceJson.foreach((row) => {
        // One shared tag is enough for a story to be offered.
        for (const tag of row.tags) if (tags.includes(tag)) ids.push(row.id);
        return true;
      });
      this.offerStories(ids);
    } catch (error) {
      console.error(error);
      this.editor.tell("随机地图大纲加载失败");
    }
  }

  /**
   * The limit applies to the rows shown, while all ids are kept. A chapter with a fixed map passes
   * 1 and so offers just its first story.
   */
  private offerStories(ids: readonly number[], shown = ids.length) {
    this._allStoryIds = ids;
    this.story = -1;
    const rows = ids.slice(0, shown).flatMap((id) => DB.StoryInstanceJson.get(id) ?? []);
    offer(
      this.view.comboBox_changeStory,
      rows.map(({ id, mapName }) => entry(id, mapName)),
    );
  }

  async onChangeStoryHandler(index: number) {
    const id = this._allStoryIds[index];
    const { chapter } = this;
    // An index outside the list gives no id and ends here, before the editor is asked anything.
    if (!id || !chapter) return;
    if (!(await this.editor.mayLeave())) return pick(this.view.comboBox_changeStory, this.story);
    this.story = index;
    this.trigger = -1;
    // In memory alone: the chapter now begins with this map.
    Object.assign(chapter, { stroyIds: [id], randomMap: false });
    const triggers = DB.StoryInstanceJson.get(id)?.trigger ?? [];
    // Filtered before the box is filled, so that its indexes fit these ids and each entry has a
    // scene to load.
    this._triggerIds = triggers.filter((trigger) => DB.TriggerJson.get(trigger)?.animation);
    offer(
      this.view.comboBox_changeTrigger,
      this._triggerIds.map((trigger) => ` triggerId: ${trigger}`),
    );
    this.editor.leave(id);
    // Has to follow the change of the row, because for a city the first of its story ids is read
    // there to pick the map.
    this.worlds.enter(chapter);
  }

  async onChangeTriggerHandler(index: number) {
    const row = DB.TriggerJson.get(this._triggerIds[index]);
    if (!row) return;
    if (!(await this.editor.mayLeave())) return pick(this.view.comboBox_changeTrigger, this.trigger);
    this.trigger = index;
    this.editor.load(row.animation);
  }
}
