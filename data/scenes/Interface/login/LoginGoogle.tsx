/*
 * Lays out the Google sign-in: a gold button in the lower middle, buttons for agreement, privacy
 * and notices down the right edge, and a consent line with a checkbox and two links.
 */
import { scene } from "#scene";
import { full, middle } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { TextButton } from "../../../theme/parts.tsx";

/**
 * Keeps the two links of the consent line alike.
 */
const link = { labelSize: 19, labelColors: color.blue, height: 32 } as const;

/**
 * The consent line is spaced by hand. Measured from the middle, the checkbox spans -260 to -120
 * and the links -105 to 25 and 35 to 165, so a longer caption moves its neighbours.
 */
export default scene(
  "View",
  { ...full, mouseThrough: true },
  // Code hides everything but the first child while the player may only sign in.
  <button var="btn_login" look="gold" centerX={0} bottom={150} width={300} height={76} {...middle}>
    谷歌登录
    <image skin="res/login/sign_mark.png" x={24} y={20} width={34} height={34} />
  </button>,
  <TextButton var="btn_portocol" look="plain" right={24} top={140} width={120} click="reveal" label="用户协议" />,
  <button var="btn_privacy" look="plain" right={24} top={200} width={120} label="隐私政策" />,
  <button var="btn_notice" look="plain" right={24} top={260} width={120} label="公告" />,
  <checkbox var="checkBox" look="check" labelColors={color.ivory} centerX={-190} bottom={96} width={140} height={36}>
    我同意 与
  </checkbox>,
  <button var="btn_portocol1" {...link} centerX={-40} bottom={98} width={130} label="【用户协议】" />,
  <button var="btn_privacy1" {...link} centerX={100} bottom={98} width={130} label="【隐私政策】" />,
);
