import type { Child } from "#scene";
import type { Kinds } from "../../src/engine/scene/SceneFile.ts";
import { digits } from "./digits.ts";
import { Backdrop } from "./heroPages.tsx";
import { Cell, IconBig, Skin, Sound, TopBar } from "./parts.tsx";

/** The smith's screens: he stands at the left edge, which cuts his hammer. */
export const Smithy = ({ title, children }: { title: string; children?: Child }) => (
  <>
    <Backdrop view="night" var="bg" />
    <image var="img_npc" skin="dynamic/datas/heroPic/npc_7.png" left={0} bottom={0} width={330} height={363} />
    {children}
    <TopBar title={title} currency="box_currency" />
  </>
);

/** Pieces of gear to choose from. */
export const GearList = ({ name = "list_bag", ...place }: Kinds["List"]) => (
  <list var={name} repeatX={4} spaceX={12} spaceY={12} scroll="y" selectEnable {...place}>
    <Cell>
      <IconBig>
        <Sound click="equip" />
      </IconBig>
    </Cell>
  </list>
);

/** The piece in work with its name and score. */
export const GearHead = ({ width }: { width: number }) => (
  <>
    <IconBig var="icon" x={24} y={24} />
    <label var="lab_name" look="title" fontSize={22} x={152} y={28} width={width - 270} text="守护者肩甲" />
    <label var="lab_identifyName" look="gain" x={width - 110} y={32} text="?????" />
    <label var="lab_scoreName" look="light" x={152} y={88} text="评分:" />
    <clip var="fontClip_score" {...digits} value="1563" x={206} y={84} scaleX={0.8} scaleY={0.8} />
    <Skin of="divider" x={20} y={146} width={width - 40} />
  </>
);

/** A gem in its socket. */
export const Socket = ({ size }: { size: number }) => (
  <>
    <Skin of="disc" var="img_gemBg" width={size} height={size} />
    <image
      var="img_gem"
      skin="dynamic/datas/icon/item/gem_red.png"
      x={size * 0.18}
      y={size * 0.18}
      width={size * 0.64}
      height={size * 0.64}
    />
  </>
);
