import * as approach from "./leaves/approach.ts";
import * as body from "./leaves/body.ts";
import * as campTargets from "./leaves/campTargets.ts";
import * as casts from "./leaves/casts.ts";
import * as conditions from "./leaves/conditions.ts";
import * as flee from "./leaves/flee.ts";
import * as follow from "./leaves/follow.ts";
import * as jumps from "./leaves/jumps.ts";
import * as patrol from "./leaves/patrol.ts";
import * as reach from "./leaves/reach.ts";
import * as roles from "./leaves/roles.ts";
import * as ships from "./leaves/ships.ts";
import * as special from "./leaves/special.ts";
import * as spots from "./leaves/spots.ts";
import * as targets from "./leaves/targets.ts";
import * as values from "./leaves/values.ts";

/** All leaves. Each gets the arguments that `leafTable` lists, then the blackboard. */
export const AILeafs = {
  ...approach,
  ...body,
  ...campTargets,
  ...casts,
  ...conditions,
  ...flee,
  ...follow,
  ...jumps,
  ...patrol,
  ...reach,
  ...roles,
  ...ships,
  ...special,
  ...spots,
  ...targets,
  ...values,
};
