export { GG } from "./GameGlobal.ts";
