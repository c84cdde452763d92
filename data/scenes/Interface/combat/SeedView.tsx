/*
 * A 160 pixel square: an empty body box with a centred title over it.
 */
import { scene } from "#scene";

export default scene(
  "View",
  { width: 160, height: 160 },
  <box var="body" width={160} height={160} />,
  <text var="title" look="over" width={160} align="center" text="实体的名字" />,
);
