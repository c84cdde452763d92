import { loader } from "../../engine/Loader.ts";
import type { SkeletonTemplate } from "../../engine/skeleton/SkeletonTemplate.ts";
import "../../engine/skeleton/skeletons.ts";
import { stampShakes } from "./shakeLabels.ts";

let made = 0;

/** The skeleton files that one owner has loaded, each once. He lets go of all of them together. */
export class TempletCache {
  private readonly group = `skeletons ${made++}`;
  private readonly loads = new Map<string, Promise<SkeletonTemplate | undefined>>();

  /** Answers on a later turn. Nothing for a file that can't be had: the loader has told why, and nobody asks again. */
  load(url: string): Promise<SkeletonTemplate | undefined> {
    let load = this.loads.get(url);
    if (!load) {
      load = new Promise((resolve) => {
        const arrived = (template?: SkeletonTemplate) => {
          // Whoever had the file before may have left his shakes on it.
          if (template) stampShakes(template, []);
          resolve(template);
        };
        loader.load<SkeletonTemplate>(url, arrived, { group: this.group });
      });
      this.loads.set(url, load);
    }
    return load;
  }

  clear() {
    const { loads, group } = this;
    const files = [...loads.values()];
    loads.clear();
    loader.releaseGroup(group);
    // What is still on its way would be held by the group for good.
    Promise.all(files).then(() => loads.size === 0 && loader.releaseGroup(group));
  }
}
