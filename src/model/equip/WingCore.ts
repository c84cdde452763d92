import type { ExtRow } from "../../config/rows.ts";
import { choiceIndex, sumOf } from "../util/Util.ts";

/** What a wing core has beside its item fields. */
export class WingCore {
  /** Place of the one special stat that it drew in the row's `randomAtt`. */
  specRandomAtt: number[] = [];

  makeSpecRabdomAtt({ randomAtt }: ExtRow<"wingCore">) {
    const weights = randomAtt.map((spec) => spec.weights);
    const index = choiceIndex(weights, sumOf(weights));
    this.specRandomAtt = index < 0 ? [] : [index];
  }

  clone(): WingCore {
    return Object.assign(new WingCore(), { specRandomAtt: [...this.specRandomAtt] });
  }
}
