import { scene } from "#scene";
import { times } from "../../../theme/arrange.tsx";
import {
  DashButton,
  Joystick,
  MapButtons,
  MoveButton,
  SkillButton,
  SwipeArea,
  skillGlows,
  ThumbCorner,
  TriggerButton,
} from "../../../theme/handControls.tsx";

/** Artifacts in place of skills, and three dashes in a row. */
export default scene(
  "View",
  { left: 0, right: 0, top: 0, bottom: 0, mouseThrough: true },
  <SwipeArea />,
  <Joystick />,
  <ThumbCorner>
    <MoveButton id="btn_attack" icon="attack" to={[94, 94]} size={150} />
    <MoveButton id="btn_jump" icon="jump" to={[206, 206]} />
    <DashButton to={[334, 194]}>
      {times(3, (index) => (
        <image
          var={`s${index + 1}`}
          skin="res/artifacts/artifacts_choose.png"
          x={18 + index * 27}
          y={100}
          width={22}
          height={22}
        />
      ))}
    </DashButton>
    <SkillButton slot={0} to={[254, 76]} size={116} drawn={100} />
    <SkillButton slot={1} to={[392, 74]} size={116} drawn={100} />
    <SkillButton slot={2} to={[78, 254]} size={116} drawn={100} />
    <TriggerButton slot={1} to={[214, 344]} size={134} drawn={134} />
    <TriggerButton slot={2} to={[360, 328]} size={134} drawn={134} />
    <TriggerButton slot={3} to={[76, 390]} size={134} drawn={134} />
    <MapButtons to={[206, 342]} />
  </ThumbCorner>,
  ...skillGlows(),
);
