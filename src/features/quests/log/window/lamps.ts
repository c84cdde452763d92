import type { List } from "../../../../engine/controls/List.ts";

/** Lights ten lamps by how much is done. The last one is lit in part. */
export function light(lamps: List, count: number, total: number, width: number, gap: number) {
  const percent = total > 0 ? Math.min(100, Math.floor((count / total) * 100)) : 100;
  lamps.visible = percent > 0;
  lamps.width = (width + gap) * Math.floor(percent / 10) + ((percent % 10) / 10) * width;
}
