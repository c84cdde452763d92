/*
 * Declares a layout in which one large round button is ringed by four direction arrows, next to a
 * joystick and a full set of move buttons. The arrows are placed by trigonometry from the angles
 * in the table below, so position and rotation come from the same number.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { ButtonSkills, Joystick, MoveButton, ThumbCorner } from "../../../theme/handControls.tsx";
import { skinPath } from "../../../theme/kit.ts";

/**
 * Angles in degrees, growing clockwise because y points down: 90 is below the centre and -90 above
 * it. The keys also become the var names of the arrows.
 */
const HINTS = { R: 0, D: 90, L: 180, U: -90 };

/**
 * Each arrow sits 80 from the centre of the 220 box, at 110. For D the cosine rounds to 0 and the
 * sine to 1, giving (110, 190); for L the result is (30, 110). Rounding removes the tiny
 * remainders of floating-point cosines and suits right angles, but would push a diagonal hint onto
 * a corner. The glow, 60 wide at y 80, is centred on the spot of L.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  <image var="img_actionArea" left={560} right={0} top={90} bottom={0} mouseEnabled />,
  <box var="AA" centerX={0} top={120} width={220} height={220} mouseThrough>
    <button var="btn_actionClick" skin={skinPath("disc")} width={220} height={220} alpha={0.4} />
    <box var="Hint" width={220} height={220} mouseThrough>
      {Object.entries(HINTS).map(([name, rotation]) => (
        <image
          var={name}
          skin={skinPath("arrow")}
          x={110 + 80 * Math.round(Math.cos((rotation * Math.PI) / 180))}
          y={110 + 80 * Math.round(Math.sin((rotation * Math.PI) / 180))}
          width={40}
          height={40}
          {...middle}
          rotation={rotation}
        />
      ))}
      <image var="img_leftBright" skin={skinPath("glow")} y={80} width={60} height={60} blendMode="add" />
    </box>
  </box>,
  <Joystick />,
  <ThumbCorner>
    <MoveButton id="btn_jump" icon="jump" to={[94, 94]} size={150} />
    <MoveButton id="btn_fall" icon="jump" to={[206, 206]} />
    <MoveButton id="btn_jumpDown" icon="jump" to={[206, 342]} />
    <MoveButton id="btn_dashR" icon="dash" to={[334, 194]} />
    <MoveButton id="btn_dashL" icon="dash" to={[462, 196]} />
    <ButtonSkills />
    <MoveButton id="btn_gate" icon="attack" to={[336, 316]} />
    <MoveButton id="btn_chat" icon="attack" to={[78, 388]} />
  </ThumbCorner>,
);
