/*
 * Shows the progress towards the next tier above a row of prize cards, each with its score, an
 * icon and a mark for done.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Dim, Icon, Skin } from "../../../theme/parts.tsx";

/**
 * Position sets the card's name: 20 goes to box1, 40 to box3.
 */
const PRIZES = [20, 30, 40];

/**
 * Cards 250 wide at steps of 275 leave gaps of 25 and fill the box exactly: 2 * 275 + 250 = 800.
 */
export default scene(
  "View",
  full,
  <Dim alpha={0.75} />,
  <box name="box_bg" {...full} mouseThrough>
    <image name="dian" skin="res/main/mask.png" {...full} alpha={0.4} />
  </box>,
  <box name="box_top" centerX={0} centerY={-170} width={700} height={90} mouseThrough>
    <progress look="gold" value={0.8} x={50} y={10} width={600} />
    <label look="number" x={220} y={46} width={100} align="right" text="40" />
    <label look="light" x={326} y={47} text="/50至下一颜色" />
  </box>,
  <box name="box_bottom" centerX={0} centerY={60} width={800} height={300} mouseThrough>
    {PRIZES.map((score, index) => (
      <box name={`box${index + 1}`} x={index * 275} width={250} height={300}>
        <Skin of="card" width={250} height={300} />
        <label look="headingLight" y={28} width={250} align="center" text={String(score)} />
        <Icon x={77} y={90} />
        <label look="gain" y={226} width={250} align="center" text="已完成" />
      </box>
    ))}
  </box>,
);
