import type { Child } from "#scene";
import { timeline } from "#scene";
import type { Kinds } from "../../src/engine/scene/SceneFile.ts";
import { full, times } from "./arrange.tsx";
import { fadeIn, popIn } from "./motions.ts";
import type { Named } from "./parts.tsx";
import { Cell, Dim, Icon, IconBig, Popup, RedDot, Skin } from "./parts.tsx";

/** An artifact's cell is 110 pixels wide and high. */
export const Artifact = ({ scale = 1, children, ...place }: Named & { scale?: number }) => (
  <nested
    scene="ArtifactsRingItem"
    runtime="game/interface/artifacts/view/ArtifactsRingItem.ts"
    width={110}
    height={110}
    {...(scale !== 1 && { scaleX: scale, scaleY: scale })}
    {...place}
  >
    {children}
  </nested>
);

/** Artifacts to choose from. */
export const ArtifactList = (place: Kinds["List"]) => (
  <list var="list_artifacts" spaceX={14} spaceY={14} scroll="y" selectEnable {...place}>
    <Cell>
      <Artifact />
    </Cell>
  </list>
);

/** Three stars under the names `name`1 to `name`3. */
export const StarTriple = ({
  name,
  skin,
  size,
  x = 0,
  y = 0,
}: {
  name: string;
  skin: string;
  size: number;
  x?: number;
  y?: number;
}) =>
  times(3, (index) => (
    <image var={`${name}${index + 1}`} skin={skin} x={x + index * (size + 2)} y={y} width={size} height={size} />
  ));

/** Artifacts of the bag, each with its mark for better or worse. */
export const SoulList = (place: Kinds["List"]) => (
  <list spaceX={10} spaceY={10} scroll="y" selectEnable {...place}>
    <Cell>
      <nested
        scene="ArtifactsInsteadbagItem"
        runtime="game/interface/artifacts/view/ArtifactsInsteadBagItem.ts"
        width={130}
        height={130}
      />
    </Cell>
  </list>
);

/** A path of three skills; the last one is the great one. */
const PATH = [
  { x: 0, size: 96 },
  { x: 180, size: 96 },
  { x: 360, size: 110 },
];
const ROW = 170;

/** Nine skills on three paths, each joined to the one before it. */
export const ResonanceBoard = ({ dots }: { dots?: boolean }) => (
  <>
    {times(9, (index) => {
      const { x, size } = PATH[index % 3];
      const middle = Math.floor(index / 3) * ROW + 55;
      const View = size === 110 ? IconBig : Icon;
      return [
        index % 3 > 0 && (
          <Skin of="bar" var={`img_gray${index + 1}`} x={x - 88} y={middle - 8} width={92} height={16} gray />
        ),
        <box var={`box_view${index + 1}`} x={x} y={middle - size / 2} width={size} height={size}>
          <View name="view" />
          <Skin of="shade" name="img_gray" width={size} height={size} mouseEnabled={false} />
          <Skin of="lock" name="img_lock" x={size / 2 - 20} y={size / 2 - 22} mouseEnabled={false} />
          <Skin of="cardOn" name="img_unLock" width={size} height={size} visible={false} mouseEnabled={false} />
          {dots && <RedDot var={`sp_redPoint${index + 1}`} />}
        </box>,
      ];
    })}
  </>
);

/** Tells of something won: a sheet with turning rays behind its picture; a press beside it closes. */
export const Won = ({ title, width, children }: { title: string; width: number; children: Child }) => (
  <>
    <Dim />
    <Skin of="vignette" var="img_bg" {...full} mouseEnabled />
    <Popup dark var="img_main" size={[width, 380]} title={title} anchorX={0.5} anchorY={0.5}>
      <Skin of="rays" x={10} y={46} width={270} height={270} blendMode="add" alpha={0.5} />
      <label var="lab_name" look="title" fontSize={26} x={20} y={292} width={250} align="center" text="暮光之剑" />
      {children}
    </Popup>
    <label id="hint" look="smallLight" fontSize={20} centerX={0} centerY={240} text="点击空白处关闭" />
  </>
);

export const showWon = () => timeline("chuxian", popIn("img_main"), fadeIn("hint", 12));
