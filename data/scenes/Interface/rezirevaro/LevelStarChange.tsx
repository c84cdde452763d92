/*
 * Presents the goals of a level as a row of cards over a dimmed stage, with a title, a line for
 * what is still missing and a confirm button. Parts that occur once are reached by var, while
 * those inside the cell have names, since the cell is repeated for each goal.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { skin } from "../../../theme/kit.ts";
import { Cell, Dim, IconBig, Skin, Sound, TextButton } from "../../../theme/parts.tsx";

/**
 * The list is exactly three cards wide: 3 * 225 + 2 * 15 = 705. With another card width or gap the
 * sum has to be done again, or the row is cut off or no longer centred.
 */
export default scene(
  "View",
  full,
  <Sound open="star" />,
  <Dim var="beside" alpha={0.78} />,
  <Skin of="rays" centerX={0} centerY={-226} width={900} height={900} blendMode="add" alpha={0.6} />,
  <Skin of="strip" name="bg" left={0} right={0} centerY={0} height={380} />,
  <Skin of="ribbon" centerX={0} centerY={-226} width={440} height={72}>
    <label var="lab_title" look="title" fontSize={32} width={440} y={12} align="center" text="关卡目标奖励" />
  </Skin>,
  <list var="list_star" centerX={0} centerY={0} width={705} height={330} repeatY={1} spaceX={15}>
    <Cell>
      <box width={225} height={330}>
        <image name="img_starBg" {...skin("card")} width={225} height={330}>
          <image skin="dynamic/datas/icon/item/star_gold.png" x={42} y={8} width={140} height={140} />
          <image name="img_starInfo" skin="res/common2/item_19.png" x={136} y={100} width={54} height={54} />
          <label name="lab_starInfo" look="light" x={12} y={162} width={201} height={54} align="center" wordWrap>
            收集所有创世币
          </label>
        </image>
        <IconBig name="icon" x={62} y={212} scale={0.92} />
      </box>
    </Cell>
  </list>,
  <label
    var="lab_missing"
    look="smallLight"
    centerX={0}
    centerY={203}
    width={700}
    align="center"
    text="还差：全员生存"
  />,
  <TextButton var="btn_sure" look="gold" centerX={0} centerY={250} width={200} {...middle} label="确 认" />,
);
