export { useRows } from "../../config/testing/rows.ts";
