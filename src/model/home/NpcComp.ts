import { NPC } from "./NPC.ts";

/** Every vocation that the player ever had a hero of, as a person of the home ship. */
export class NpcComp {
  npc: Record<number, NPC> = {};

  addNpc(cid: number) {
    this.npc[cid] ??= Object.assign(new NPC(), { cid });
  }

  checkCanAddRelationship(cid: number, _count: number): boolean {
    return !!this.npc[cid];
  }

  addNpcRelationship(cid: number, count: number) {
    this.npc[cid]?.addRelationship(count);
  }
}
