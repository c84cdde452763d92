/*
 * Makes one typed key for each component, so that `getComp` and `enableComp` can be called with
 * the key instead of the class. The classes are imported as types only, and such imports are gone
 * at run time; what remains is `slot` and `ActorComps`. `SpecialbehaviorComp`, for one, takes
 * `BrainSlot` from here and is itself named here, so importing it as a value would close the ring.
 */
import type { BrainComp } from "../../ai/BrainComp.ts";
import type { KinematicComp } from "../kinematics/KinematicComp.ts";
import type { ActorShockComp } from "../look/ActorShockComp.ts";
import type { AnimComp } from "../look/AnimComp.ts";
import { slot } from "./ActorComp.ts";
import { ActorComps } from "./ActorComps.ts";
import type { AreaLimitComp } from "./AreaLimitComp.ts";
import type { BattleUnitComp } from "./BattleUnitComp.ts";
import type { DynamicPlatformComp } from "./DynamicPlatformComp.ts";
import type { FlashComp } from "./FlashComp.ts";
import type { FollowComp } from "./FollowComp.ts";
import type { InteractorComp } from "./InteractorComp.ts";
import type { MainHeroComp } from "./MainHeroComp.ts";
import type { SummonerComp } from "./marks.ts";
import type { NavigationComp } from "./NavigationComp.ts";
import type { SpecialbehaviorComp } from "./SpecialbehaviorComp.ts";

// Components that others look up without importing their classes, which would close a ring.

export const AnimationSlot = slot<AnimComp>(ActorComps.Animation);
export const BattleUnitSlot = slot<BattleUnitComp>(ActorComps.BattleUnit);
export const DynamicPlatformSlot = slot<DynamicPlatformComp>(ActorComps.DynamicPlatform);
export const FlashSlot = slot<FlashComp>(ActorComps.Flash);
export const FollowSlot = slot<FollowComp>(ActorComps.Follow);
export const InteractorSlot = slot<InteractorComp>(ActorComps.Interactor);
/**
 * Names no component type, unlike the others.
 */
export const KeyboardCtrlSlot = slot(ActorComps.KeyboardCtrl);
export const KinematicSlot = slot<KinematicComp>(ActorComps.Kinematic);
export const MainHeroSlot = slot<MainHeroComp>(ActorComps.MainHero);
export const NavigationSlot = slot<NavigationComp>(ActorComps.Navigation);
export const ShockSlot = slot<ActorShockComp>(ActorComps.Shock);
export const SpecialbehaviorSlot = slot<SpecialbehaviorComp>(ActorComps.Specialbehavior);
/**
 * The key has to be the one the class carries as its static `type`: for `SummonerComp` that is
 * `Summon`, not a name like its own.
 */
export const SummonerSlot = slot<SummonerComp>(ActorComps.Summon);
export const AreaLimitSlot = slot<AreaLimitComp>(ActorComps.AreaLimit);
/**
 * The brain is filed under `AI`. Switching this slot off and on is how special behaviours take
 * over a hero and give him back.
 */
export const BrainSlot = slot<BrainComp>(ActorComps.AI);
