import { assert } from "../../common/assert.ts";
import { Pet } from "./Pet.ts";

export class PetComp {
  pets: Record<number, Pet> = {};
  /** Its stats go to every hero; 0 for none. */
  usePet = 0;
  idNext = 1;

  setPet(uid: number) {
    if (uid !== 0) assert(this.pets[uid], "invalid_pet");
    this.usePet = uid;
  }

  addPet(cid: number) {
    const pet = new Pet();
    pet.create(cid);
    this.pets[this.idNext] = pet;
    this.idNext += 1;
  }

  addExp(uid: number, amount: number): boolean {
    return assert(this.pets[uid], `no pet ${uid}`).addExp(amount);
  }

  /** Whether enough pets have the level. With a uid only that one counts. */
  checkPetGuide(uid: number, level: number, count: number): boolean {
    const pets = uid === 0 ? Object.values(this.pets) : [this.pets[uid]];
    return pets.filter((pet) => pet && pet.level >= level).length >= count;
  }
}
