/*
 * Forms a thin bar along the top of the battle map with a back button, a mode button, a title and
 * a chapter drop-down.
 */
import { scene } from "#scene";
import { Skin } from "../../../theme/parts.tsx";

/**
 * Both arrows of the drop-down share the place 180,18 and start hidden, so just one may show.
 */
export default scene(
  "View",
  { left: 0, right: 0, top: 0, height: 72, mouseThrough: true },
  <Skin of="topBar" left={0} right={0} />,
  <button var="btn_back" look="teal" left={16} top={6} width={130} height={60} label="退出" />,
  <button var="btn_select" look="plain" left={160} top={8} width={120} height={56} label="普通" />,
  <text var="text_title" look="title" centerX={0} top={17} width={400} align="center" text="第一章" />,
  <combo var="chapter" look="drop" labels="全部" selectedIndex={0} right={16} top={8} width={220} height={56}>
    <Skin of="arrowUp" name="img_up" x={180} y={18} visible={false} />
    <Skin of="arrowDown" name="img_down" x={180} y={18} visible={false} />
  </combo>,
);
