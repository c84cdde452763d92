import type { Host } from "../engine/Host.ts";

/** The size that screens are drawn for. */
export const GameConfig = { width: 1440, height: 720 };

type Screen = Pick<Host, "device" | "width" | "height" | "orientation">;

/** The design size, on phones widened or heightened to the shape of the screen. */
export function stageSize(screen: Screen): { width: number; height: number } {
  const isPhone = screen.device !== "desktop";
  console.log(isPhone ? "非PC系统" : "PC系统", screen.width, screen.height);
  // An app may open the page before it has given it a size.
  if (!isPhone || !screen.width || !screen.height) return { ...GameConfig };
  // The game is played in landscape, however the phone is held.
  const isUpright = screen.orientation % 180 === 0;
  const shape = isUpright ? screen.height / screen.width : screen.width / screen.height;
  return {
    width: Math.max(GameConfig.width, GameConfig.height * shape),
    height: Math.max(GameConfig.height, GameConfig.width / shape),
  };
}
