/*
 * Asks a fallen player, over a dimmed screen, whether to give up the fight or revive on the spot.
 * The ani1 timeline finds its targets by the ids sheet and alarm, so renaming either id detaches
 * its motion.
 */
import { scene, timeline } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { blink, popIn } from "../../../theme/motions.ts";
import { Dim, Popup, Skin, TextButton } from "../../../theme/parts.tsx";

/**
 * The disc and the ring around it share the centre 310,114, since 240 + 140 / 2 and 228 + 164 / 2
 * both give half of the 620 wide sheet. The first-free label and the cost picture take the same
 * spot above the gold button, so showing one calls for hiding the other.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.8} />,
  <Popup dark id="sheet" size={[620, 420]} {...middle} title="原地复活">
    <Skin of="disc" x={240} y={44} width={140} height={140} />
    <Skin of="ring" id="alarm" x={228} y={32} width={164} height={164} />
    <label var="lab_time" look="number" fontSize={56} x={240} y={78} width={140} align="center" text="36" />
    <box y={196} width={620} height={34} mouseThrough>
      <html var="hitmlDiv_resurgence" fontSize={20} color={color.mist} x={110} width={400} align="center">
        今日已复活次数(0/5)
      </html>
    </box>
    <image var="img_costContainer" x={384} y={244} width={150} height={42}>
      <image var="img_costIcon" skin="dynamic/datas/icon/item/diamond.png" width={40} height={40} />
      <label var="lab_costNum" look="light" fontSize={22} x={46} y={8} text="100111" />
    </image>
    <label var="lab_firstFree" look="gain" x={350} y={252} width={200} align="center" visible={false} text="首次免费" />
    <TextButton var="btn_cancel" look="teal" x={70} y={294} width={200} height={70} click="close" label="放弃战斗" />
    <TextButton var="btn_resurgence" look="gold" x={350} y={294} width={200} height={70} label="满血复活" />
    <label look="smallLight" x={350} y={370} width={98} align="right" text="本场" />
    <label var="lab_curResurgTimes" look="smallLight" x={454} y={370} width={96} text="(00/00)" />
  </Popup>,
  timeline("ani1", popIn("sheet"), blink("alarm", 0.3, 24)),
);
