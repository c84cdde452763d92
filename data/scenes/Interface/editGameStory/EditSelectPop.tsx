/*
 * A scrolling menu with one button for each of the first command names.
 */
import { scene } from "#scene";
import { cmdTypeName } from "../../../../src/tools/story/cmdTypeName.ts";

/** An older menu, from before sounds were a command. */
const KINDS = cmdTypeName.slice(0, 13);

/**
 * The slice starts at 0, so cmd_ numbers agree with those in EditAnimation. Thirteen buttons reach
 * 12 * 54 + 48 = 696, well past 400, hence the scroll.
 */
export default scene(
  "Scene",
  { width: 200, height: 400 },
  <panel var="img_btnContainer" width={200} height={400} scroll="y">
    {KINDS.map((caption, kind) => (
      <button var={`cmd_${kind}`} look="plain" y={kind * 54} width={190} height={48} label={caption} />
    ))}
  </panel>,
);
