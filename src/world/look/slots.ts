import { slot } from "../actor/ActorComp.ts";
import { ActorComps } from "../actor/ActorComps.ts";
import type { PetComp } from "./PetComp.ts";
import type { RidingComp } from "./RidingComp.ts";
import type { WingComp } from "./WingComp.ts";

// What heroes wear besides their weapon, for those who must not import the classes.

export const PetSlot = slot<PetComp>(ActorComps.SafeAreaPet);
export const RidingSlot = slot<RidingComp>(ActorComps.Riding);
export const WingSlot = slot<WingComp>(ActorComps.Wing);
