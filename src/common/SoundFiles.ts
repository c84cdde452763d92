import type { Row } from "../config/rows.ts";
import { clock } from "../engine/Clock.ts";
import { random } from "./random.ts";
import { isArray, isNum } from "./StringUtil.ts";

enum SoundLoopModel {
  Sequence = 1,
  Random = 2,
}

const WEIGHT_BASE = 10000;

/** Where a sound stands that plays its files in turn. */
class Turn {
  position = -1;

  next(files: number, restartMs: number): number {
    this.position = (this.position + 1) % files;
    if (restartMs > 0) clock.once(restartMs, this, this.restart);
    return this.position;
  }

  private restart() {
    this.position = -1;
  }
}

/** Draws a position by weights on a base of 10000; what they leave over is the first one's. */
function drawWeighted(weights: readonly number[]): number {
  let left = random() * WEIGHT_BASE;
  const drawn = weights.findIndex((weight) => isNum(weight) && (left -= weight) < 0);
  return Math.max(0, drawn);
}

/** Chooses among the files of a sound: in turn, by chance or always the first. */
export class SoundFiles {
  private readonly turns = new Map<number, Turn>();

  choose({ id, url, loopModel, loopModelNum }: Row<"sound">): string | undefined {
    if (!isArray(url)) return undefined;
    const numbers = isArray(loopModelNum) ? loopModelNum : [];
    if (loopModel === SoundLoopModel.Sequence) return url[this.turnOf(id).next(url.length, numbers[0])];
    if (loopModel !== SoundLoopModel.Random) return url[0];
    return url[numbers.length > 0 ? drawWeighted(numbers) : Math.floor(random() * url.length)];
  }

  private turnOf(id: number): Turn {
    const turn = this.turns.get(id) ?? new Turn();
    this.turns.set(id, turn);
    return turn;
  }
}
