import type { Child } from "#scene";
import type { Place } from "../../src/engine/scene/SceneFile.ts";
import { color } from "./looks.ts";
import { Nested, Skin } from "./parts.tsx";

/** Blocks of the information panel are as wide as the panel leaves room. */
export const TIP_WIDTH = 328;

/** The heading of a block. `plate` is the `var` of the picture behind it. */
export const TipHeading = ({
  name = "lab_title",
  plate,
  children,
}: {
  name?: string;
  plate?: string;
  children: Child;
}) => (
  <>
    <Skin of="heading" {...(plate && { var: plate })} width={TIP_WIDTH} height={34} />
    <label var={name} fontSize={20} bold color={color.gold} x={36} y={5} width={280}>
      {children}
    </label>
  </>
);

interface Fact extends Place {
  name: string;
  value: string;
  caption: string;
  text: string;
}

/** "需要等级: 30级": a caption and its value under names of their own. */
export const TipFact = ({ name, value, caption, text, x = 0, y = 0 }: Fact) => (
  <>
    <label var={name} look="smallLight" fontSize={16} x={x} y={y} text={caption} />
    <label var={value} look="light" fontSize={16} x={x + 94} y={y} width={110} text={text} />
  </>
);

/** Two sheets of information and the column of buttons, which code moves to their side of the screen. */
export const TipSheets = () => (
  <>
    <Nested scene="TipNode" in="Common/Tip" var="tip0" />
    <Nested scene="TipNode" in="Common/Tip" var="tip1" x={360} />
    <box var="btns" x={720} top={0} bottom={24} width={140} mouseThrough />
  </>
);
