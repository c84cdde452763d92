/*
 * Sets two fighters against each other on halves of the screen, with a large VS over the seam.
 * Both halves come from one component that mirrors its offsets, and the VS is listed last so that
 * neither half covers it.
 */
import { scene } from "#scene";
import { GRADE, Heads } from "../../../theme/arena.tsx";
import { full, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { Skin } from "../../../theme/parts.tsx";

/**
 * The who value goes into the vars, giving img_selfHero or lab_otherWinRate, so code can fill both
 * sides by one pattern; the heads are the exception, with heroHead and otherHeroHead.
 */
const Side = ({ who }: { who: "self" | "other" }) => {
  // Decides colours, picture and the sign of each offset. Grounds 860 wide centred at -430 and 430
  // meet exactly at the middle. The other hero is flipped by scaleX -1, and anchorX 0.5 keeps the
  // flip about its own centre.
  const own = who === "self";
  return (
    <>
      <label
        centerX={own ? -430 : 430}
        top={0}
        bottom={0}
        width={860}
        bgColor={own ? "#1b4a55" : "#5a2430"}
        mouseEnabled
      />
      <Skin of="rays" centerX={own ? -470 : 470} centerY={-40} width={940} height={940} blendMode="add" alpha={0.3} />
      <Skin of="vignette" centerX={own ? -430 : 430} top={0} bottom={0} width={860} alpha={0.7} />
      <image
        var={`img_${who}Hero`}
        skin={`dynamic/datas/heroPic/hero_${own ? "8_1" : "9_2"}.png`}
        centerX={own ? -470 : 470}
        centerY={-30}
        width={480}
        height={640}
        anchorX={0.5}
        scaleX={own ? 1 : -1}
      />
      <box var={`box_${who}`} centerX={own ? -380 : 380} centerY={200} width={640} height={230} mouseThrough>
        <Skin of="strip" width={640} height={230} />
        <image var={`img_${who}Rank`} skin={GRADE} x={30} y={28} width={120} height={120} />
        {times(3, (index) => (
          <image
            var={`img_${who}Star${index + 1}`}
            skin="dynamic/datas/icon/item/star_gold.png"
            x={30 + index * 42}
            y={152}
            width={38}
            height={38}
          />
        ))}
        <label var={`lab_${who}Name`} look="title" fontSize={30} x={180} y={22} text="名字六个字吧" />
        <label look="light" x={180} y={70} text="胜率" />
        <label var={`lab_${who}WinRate`} look="number" x={228} y={68} text="99%" />
        <Heads name={own ? "heroHead" : "otherHeroHead"} x={180} y={108} />
      </box>
    </>
  );
};

export default scene(
  "View",
  full,
  <Side who="self" />,
  <Side who="other" />,
  <Skin of="glow" centerX={0} centerY={-60} width={360} height={360} blendMode="add" alpha={0.7} />,
  <label look="title" fontSize={130} color={color.gold} centerX={0} centerY={-60} text="VS" />,
);
