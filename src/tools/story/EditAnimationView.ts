/*
 * Builds the controller only when the tables are announced as ready, passing it this view.
 */
import { E } from "../../common/E.ts";
import { Evt } from "../../common/Evt.ts";
import { RV } from "../../common/RV.ts";
import { NetMgr } from "../../net/NetMgr.ts";
import { EditAnimationUI } from "../../ui/resui/Interface/editGameStory.ts";
import { EditAnimationCtrl } from "./EditAnimationCtrl.ts";

/** The story editor. It begins once the tables can be read. */
export class EditAnimationView extends EditAnimationUI {
  constructor() {
    super();
    E.once(Evt.DATA_JSON_READY, this, () => {
      this.control = new EditAnimationCtrl(this);
    });
    // The listener above must be in place first, or an early announcement would find nobody
    // waiting.
    RV.DB.LoadJson(NetMgr.inst.onCodeFailure);
  }
}
