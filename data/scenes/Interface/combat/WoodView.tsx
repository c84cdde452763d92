/*
 * An empty body box with a button of the same size over it.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 120, height: 180 },
  <box var="body" width={120} height={180} />,
  <button var="btn" width={120} height={180} />,
);
