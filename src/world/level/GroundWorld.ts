import type { Skeleton } from "../../engine/skeleton/Skeleton.ts";
import type { MovingActor } from "../actor/MovingActor.ts";
import type { CameraType } from "../CameraType.ts";
import type { StandingActor } from "../kinematics/StandingActor.ts";
import type { Area, MapDoorArea } from "../map/records.ts";

/** What the ground asks of the world that is built on it. */
export interface GroundWorld {
  pause: boolean;
  camera: {
    cameraType: CameraType;
    /** Height of the view in world pixels. */
    stageWorldHeight: number;
  };
  cameraMgr: { setNoFocusData(x: number, y: number, speed: number, scale: number): void };
  topSFXSKPool: {
    /** A skeleton in the world's top effect layer, or nothing if its file can't be had. */
    alloc(url: string): Promise<Skeleton | undefined>;
    free(skeleton?: Skeleton): void;
  };
  readonly actors: readonly StandingActor[];
  getArea(id: number): Area | undefined;
  getMapDoorArea(id: number): MapDoorArea | undefined;
  getMainHeroActor(): MovingActor | undefined;
}
