import type { Host } from "../engine/Host.ts";

const WIDTH = 1440;
const HEIGHT = 720;

/** The design size, on phones widened or heightened to the shape of the screen. */
export function stageSize({
  device,
  orientation,
  ...screen
}: Pick<Host, "device" | "width" | "height" | "orientation">) {
  if (device === "android" || device === "ios") {
    // The game is played in landscape, however the phone is held.
    const isUpright = orientation % 180 === 0;
    const width = isUpright ? screen.height : screen.width;
    const height = isUpright ? screen.width : screen.height;
    const fitted = (WIDTH / width) * height;
    console.log("非PC系统", width, height);
    return fitted < HEIGHT ? { width: (HEIGHT / height) * width, height: HEIGHT } : { width: WIDTH, height: fitted };
  }
  console.log("PC系统", screen.width, screen.height);
  return { width: WIDTH, height: HEIGHT };
}
