import { ActorComp } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";

export class PetComp extends ActorComp {
  static override readonly type = ActorComps.SafeAreaPet;
  spawnSafeAreaPet() {}
}
