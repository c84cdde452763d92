import type { Node } from "../../engine/Node.ts";
import { stage } from "../../engine/Stage.ts";

type Popup = new (...args: any[]) => Node;

const _openUIList = new Map<Popup, Node>();

/** The editor's pop-ups, which lie above everything else. Of each kind one is open at most. */
export const UIMgr = {
  openUI<P extends Popup>(Kind: P, ...args: ConstructorParameters<P>): InstanceType<P> {
    UIMgr.closeUI(Kind);
    const popup = new Kind(...args);
    _openUIList.set(Kind, popup);
    stage.addChild(popup);
    return popup as InstanceType<P>;
  },

  closeUI(Kind: Popup) {
    _openUIList.get(Kind)?.destroy();
    _openUIList.delete(Kind);
  },

  getOpenUI: <P extends Popup>(Kind: P) => _openUIList.get(Kind) as InstanceType<P> | undefined,
};
