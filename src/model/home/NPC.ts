import { DBC } from "../../config/DBC.ts";
import type { StatSpec } from "../../config/schema.ts";

/** How close the player is to a person of the home ship. */
export class NPC {
  /** The vocation of the hero that it is. */
  cid = 0;
  state = 0;
  relationship = 0;
  /** Up to this level the rewards were taken. */
  recivedRelationshipLevel = 0;

  getRelationshipLevel(): number {
    const levels = DBC.npcRelationship.keys();
    const above = levels.find((id) => DBC.npcRelationship.need(id).count > this.relationship);
    return above === undefined ? (levels.at(-1) ?? 0) : above - 1;
  }

  getNpcRelationshipCfg() {
    return DBC.npcRelationship.get(this.getRelationshipLevel());
  }

  addRelationship(count: number) {
    this.relationship += count;
  }

  checkCanRecivedRelationship(): boolean {
    return this.getRelationshipLevel() > this.recivedRelationshipLevel;
  }

  recivedRelationship() {
    this.recivedRelationshipLevel += 1;
  }

  getNpcAtt(): StatSpec[] {
    return this.getNpcRelationshipCfg()?.att ?? [];
  }
}
