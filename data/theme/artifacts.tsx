import type { Child } from "#scene";
import type { Kinds, Place } from "../../src/engine/scene/SceneFile.ts";
import { times } from "./arrange.tsx";
import { Cell } from "./parts.tsx";

type Named = Place & { id?: string; children?: Child };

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
