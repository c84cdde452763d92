import type { Host } from "../engine/Host.ts";

const WIDTH = 1440;
const HEIGHT = 720;

type Screen = Pick<Host, "device" | "width" | "height" | "orientation">;

/** The design size, on phones widened or heightened to the shape of the screen. */
export function stageSize(screen: Screen): { width: number; height: number } {
  if (screen.device === "desktop") {
    console.log("PC系统", screen.width, screen.height);
    return { width: WIDTH, height: HEIGHT };
  }
  // The game is played in landscape, however the phone is held.
  const isUpright = screen.orientation % 180 === 0;
  const width = isUpright ? screen.height : screen.width;
  const height = isUpright ? screen.width : screen.height;
  console.log("非PC系统", width, height);
  const fitted = (WIDTH / width) * height;
  return fitted < HEIGHT ? { width: (HEIGHT / height) * width, height: HEIGHT } : { width: WIDTH, height: fitted };
}
