import { timeline } from "#scene";
import { times } from "./arrange.tsx";
import { skin } from "./kit.ts";
import { blink } from "./motions.ts";
import { RedDot, Skin, Tick } from "./parts.tsx";

/** The many faces of an item cell. Its controller shows what applies. */
export const iconCell = (size: number) => [
  <box var="box_icon" width={size} height={size}>
    <Skin of="slot" var="img_bg" width={size} height={size} />
    <image var="img_qualityBg" skin="dynamic/datas/icon/bg/item_quality1.png" width={size} height={size} />
    <image var="img_icon" x={8} y={8} width={size - 16} height={size - 16} />
    <image var="img_mask" {...skin("shade")} width={size} height={size} visible={false} />
    <image var="img_redMask" {...skin("shade")} width={size} height={size} alpha={0.5} visible={false} />
    <box var="box_selectEff" x={size / 2} y={size / 2} mouseThrough />
    <Skin of="disc" var="img_rankBg" x={-8} y={-8} width={34} height={34} visible={false} />
    <Skin of="disc" var="img_vocationBg" x={size - 30} y={-4} width={34} height={34} visible={false} />
    <image var="img_vocation" x={size - 27} y={-1} width={28} height={28} visible={false} />
    <Skin of="shade" var="img_countBg" right={0} y={size - 32} width={size} height={32} visible={false} />
    <label
      var="label_count"
      look="over"
      fontSize={21}
      x={5}
      y={size - 32}
      width={size - 10}
      height={30}
      align="right"
      overflow="shrink"
      visible={false}
    />
    <label var="label_lv" look="over" fontSize={21} x={6} y={size - 32} width={size - 12} visible={false}>
      333级
    </label>
    <label var="lab_artifactsLv" look="over" fontSize={21} x={6} y={3} visible={false}>
      26级
    </label>
    <Skin of="disc" var="img_shield" x={4} y={4} width={30} height={30} visible={false}>
      <label var="lab_shield" look="over" fontSize={20} width={30} y={2} align="center">
        护
      </label>
    </Skin>
    <Skin of="help" var="img_noIdentify" x={size / 2 - 22} y={size / 2 - 22} visible={false} />
    <Skin of="done" var="img_identify" x={4} y={size - 62} width={46} height={30} visible={false} />
    <Skin of="badge" var="img_guild" x={6} y={6} visible={false} />
    <Skin of="arrowUp" var="img_arrowUp" x={size - 34} y={size - 48} visible={false} />
    <Skin of="arrowDown" var="img_arrowDown" x={size - 34} y={size - 48} visible={false} />
    <Skin of="plus" var="img_add" x={size / 2 - 22} y={size / 2 - 22} visible={false} />
    <Skin of="plus" var="img_addBetter" x={size / 2 - 22} y={size / 2 - 22} visible={false} />
    <box var="box_gemMosaic" x={size - 18} y={4} width={14} height={70} visible={false}>
      {times(5, (index) => (
        <Skin of="disc" var={`img_gemMosaic${index + 1}`} y={index * 14} width={14} height={14}>
          <image name="img_gem" x={1} y={1} width={12} height={12} />
        </Skin>
      ))}
    </box>
    <Skin of="cardOn" var="img_select" x={-6} y={-6} width={size + 12} height={size + 12} visible={false} />
    <Tick var="img_choose" x={size - 36} y={size - 36} visible={false} />
    <Skin of="strip" var="img_nameBg" centerX={0} y={size + 2} width={size} height={28} visible={false}>
      <label var="label_name" look="over" fontSize={16} centerX={0} y={3} width={size * 2} align="center" />
    </Skin>
  </box>,
  <RedDot name="sp_redPoint" var="sp_redPoint" />,
  timeline("ani1", { loop: true }, blink("img_addBetter", 0.4)),
];
