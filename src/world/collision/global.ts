import { Body } from "./Body.ts";
import { BVH } from "./BVH.ts";
import { BVHBranch } from "./BVHBranch.ts";
import { Circle } from "./Circle.ts";
import { Collisions } from "./Collisions.ts";
import { CompositeBody } from "./CompositeBody.ts";
import { Point } from "./Point.ts";
import { Polygon } from "./Polygon.ts";
import { Result } from "./Result.ts";
import { SAT } from "./SAT.ts";

/** What the module publishes as `Collision`, for tools and scripts outside the bundle. */
const names = { Result, SAT, BVHBranch, BVH, Body, Circle, CompositeBody, Polygon, Point, Collisions };

const scope = globalThis as { Collision?: Partial<typeof names> };
scope.Collision = Object.assign(scope.Collision ?? {}, names);
