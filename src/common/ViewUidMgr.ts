import { E } from "./E.ts";
import { Evt } from "./Evt.ts";

/** Ids of what is shown on the map, each given out once. */
export const ViewUidMgr = {
  _uid: 1100000,

  init() {
    E.on(Evt.GET_VIEW_UID, ViewUidMgr, ViewUidMgr.onGetUid);
  },

  onGetUid: (): number => ViewUidMgr._uid++,
};
