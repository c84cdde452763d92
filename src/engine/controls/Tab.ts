import { Group } from "./Group.ts";

/** A row of tabs. */
export class Tab extends Group {}
