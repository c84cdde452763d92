/*
 * Shows a skeleton file as three figures side by side and lets the user switch their animation
 * from a list. A file comes from the page address or from a drop, and both ways lead through
 * loadSk, which clears the old figures before it asks for the new ones. The outcome is either a
 * set of three figures or an error text, and the panel redrawn every frame shows whichever is
 * there.
 */
import { clock } from "../../engine/Clock.ts";
import { host } from "../../engine/Host.ts";
import { loader } from "../../engine/Loader.ts";
import { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";
import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import "../../engine/skeleton/skeletons.ts";
import { random } from "../../common/random.ts";
import { DUI } from "../DUI.ts";

const CHOSEN = "#c088ff";
const OTHERS = "#c3ba00";

/** A path within the served folder: no other site, no way out of the folder. */
const isOwnFile = (address: string) => /^(?!\/)(?!.*(^|\/)\.\.(\/|$))[^\\:?#]+$/.test(address);

/** Shows a skeleton file three times, out of step, with a list of its animations to click. */
export class SKViewer {
  private _sks: Skeleton[] = [];
  private _offset = 0;
  /**
   * Index of the highlighted animation, counted as in the template's list.
   */
  private _selection = 0;
  private readonly _root = new Node();
  private readonly _dui: DUI;
  private _lastError?: string;
  /** Counts the loads, so that a file that arrives late is dropped. */
  private _loads = 0;

  constructor() {
    this._root.size(stage.width, stage.height);
    stage.addChild(this._root);
    this._dui = new DUI(this._root);
    clock.everyFrame(this, this.edit);
    this.init();
    this.loadQueryUrlData();
  }

  /** Lets files be dropped onto the page. Only the desktop shell says where they lie. */
  init() {
    // Without a page there is nothing to drop onto.
    if (typeof document === "undefined") return;
    const page = document.querySelector("canvas")?.parentElement ?? document.body;
    const take = (event: Event) => {
      // Browsers fire no drop on an element whose dragover was not cancelled, and on the drop
      // itself they would open the file in place of the page.
      event.preventDefault();
      event.stopPropagation();
    };
    page.addEventListener("dragover", take);
    page.addEventListener("drop", (event) => {
      take(event);
      const file = event.dataTransfer?.files[0] as (File & { path?: string }) | undefined;
      if (!file) return;
      if (file.path) this.loadSk(file.path.replaceAll("\\", "/"));
      else host.alert("use drag in tools");
    });
  }

  loadQueryUrlData() {
    const address = host.query("url");
    // Without a usable address this still runs, and leaves the viewer empty.
    this.loadSk(address && isOwnFile(address) ? address : undefined);
  }

  /** Replaces what is shown. */
  loadSk(address: string | undefined) {
    for (const sk of this._sks) sk.destroy();
    this._sks = [];
    this._lastError = undefined;
    // Counted before the address is checked, so even a call that loads nothing makes an earlier
    // pending load void.
    const load = ++this._loads;
    if (!address?.endsWith(".sk")) return;
    loader.load<SkeletonTemplate>(address, (template) => {
      // If A is requested as load 1 and B as load 2, A arriving late finds 1 against 2 and is
      // dropped. Otherwise its figures would be added to those of B.
      if (load !== this._loads) return;
      if (template) this.onLoaded(template);
      else this.onError(`Can't load ${address}`);
    });
  }

  onLoaded(template: SkeletonTemplate) {
    // Matches the animation 0 that the new figures start with.
    this._selection = 0;
    for (const quarter of [1, 2, 3]) {
      const sk = template.build();
      // On a stage 1920 wide the figures stand at 480, 960 and 1440.
      sk.pos((quarter * stage.width) / 4, (2 * stage.height) / 3);
      stage.addChild(sk);
      sk.play(0, true);
      this._sks.push(sk);
    }
  }

  onError(message: string) {
    // Stays on screen in place of the list until the next loadSk clears it.
    this._lastError = message;
  }

  edit() {
    const { _dui } = this;
    _dui.begin(0, 0, 8);
    if (this._lastError) {
      _dui.label(this._lastError, { width: 200, height: 32, color: "#ffc633" }, "28px Arial");
    } else if (this._sks.length > 0) {
      this.listAnimations();
      // The middle figure. The figures are added three at a time, so a list that is not empty has
      // it.
      const { x, y } = this._sks[1];
      _dui.graphics.line(x - stage.width, y, x + stage.width, y, "#ff0000");
      _dui.graphics.line(x, y - stage.height, x, y + stage.height, "#00ff00");
    }
    _dui.end();
  }

  private listAnimations() {
    const { _dui } = this;
    // The panel is built anew each frame, so the scroll position has to be handed in and kept
    // here.
    this._offset = _dui.beginScroll(this._offset);
    this._sks[1].template.animations.forEach(({ name, duration }, i) => {
      const color = i === this._selection ? CHOSEN : OTHERS;
      if (_dui.button(name, { width: 200, height: 16, color })) {
        // A timer of the skeleton itself ends with it.
        for (const sk of this._sks) clock.once(random() * duration, sk, sk.play, name, true);
        this._selection = i;
      }
      _dui.newLine();
    });
    _dui.endScroll();
  }
}
