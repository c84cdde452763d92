/*
 * Lays out a small panel that sums up the extra effects of strengthening, with a title, an empty
 * band and two lines of advice.
 */
import { scene } from "#scene";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * box_attr has no children here and covers y 0 to 80; box_bottom starts exactly at 80, so a taller
 * band would run into the divider.
 */
export default scene(
  "View",
  { width: 558, height: 160 },
  <html var="label_title" fontSize={22} bold color={color.gold} y={4} width={558} align="center">
    当前强化附加效果总览
  </html>,
  <box var="box_attr" width={558} height={80} mouseThrough />,
  <box var="box_bottom" y={80} width={558} height={76} mouseThrough>
    <Skin of="divider" width={558} />
    <label look="light" y={14} width={558} align="center" text="强化等级越高附加效果越强" />
    <label look="smallLight" y={46} width={558} align="center" text="(点击各装备科查看具体附加效果)" />
  </box>,
);
