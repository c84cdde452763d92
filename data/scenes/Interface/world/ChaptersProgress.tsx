/*
 * Draws the panel that tells how far a chapter has come: its number and name between two arrows, a
 * bar, three rewards with their marks, and a button for details. The texts and the bar's value are
 * samples.
 */
import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import { Icon, IconButton, Skin } from "../../../theme/parts.tsx";

/**
 * From one reward to the next: their left edges fall at 106, 198 and 290, under marks 10, 20 and
 * 30.
 */
const STEP = 92;

export default scene(
  "View",
  { width: 400, height: 300 },
  <Skin of="panelDark" var="bg" width={400} height={300} />,
  <label var="lab_chapter" look="headingLight" y={20} width={400} align="center" text="第一章" />,
  <label var="lab_chapterName" look="light" y={54} width={400} align="center" text="风起云港" />,
  <IconButton var="btn_left" of="arrowLeft" x={40} y={54} />,
  <IconButton var="btn_right" of="arrowRight" x={360} y={54} />,
  <label look="smallLight" x={30} y={98} text="完成进度" />,
  <label look="gain" x={310} y={94} width={60} align="right" text="10/10" />,
  <progress look="gold" value={0.33} x={30} y={124} width={340} />,
  ...times(3, (index) => [
    <label look="over" x={60 + (index + 0.5) * STEP} y={148} width={60} align="center" text={`${index + 1}0`} />,
    <Icon scale={0.62} x={60 + (index + 0.5) * STEP} y={172} />,
  ]),
  <button look="plain" x={140} y={238} width={120} height={50} label="详情" />,
);
