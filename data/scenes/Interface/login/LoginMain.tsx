/*
 * Builds the backdrop of the login, with an empty full-screen box above it that lets presses
 * through. Sky, lights, heroes and petals share one enlarged panel, while the vignette, the logo
 * and the health notices stay outside it and keep their size. One looping timeline fades the
 * lights, bobs the two single petals and swaps the sky. It finds its targets by `id`, `var` or
 * `name`, so renaming one of them cuts it off from its track.
 */
import { scene, timeline } from "#scene";
import { full, middle, times } from "../../../theme/arrange.tsx";
import { color } from "../../../theme/looks.ts";
import { blink, bob } from "../../../theme/motions.ts";
import { Sound, TextButton } from "../../../theme/parts.tsx";

/** Where the heroes of the title stand. The middle belongs to the boxes and buttons of the login. */
const PLACES = [-6, 176, 412, 636, 852, 1036];

/**
 * Heroes are 220 wide and anchored in the middle, so adding 110 to a place keeps the left edge
 * there even when scaleX mirrors the picture: slot 3 fills 636 to 856 either way. Pictures count
 * from 1 and variables from 0. Slots 2 and 3 start hidden. The sky changes every 240, so hour 5
 * shows `login_bg5.jpg` at 1200; it uses `step` because nothing lies between two picture paths.
 */
export default scene(
  "View",
  full,
  <Sound open="登录界面用4" />,
  <panel var="panel_bgRoll" width={1280} height={720} scaleX={1.125} scaleY={1.125}>
    <image id="sky" skin="res/login/loginBg/login_bg0.jpg" {...full} covers />
    <image
      var="img_guang1"
      skin="res/login/light.png"
      x={-80}
      y={-60}
      width={900}
      height={800}
      blendMode="add"
      alpha={0.5}
    />
    <image
      var="img_guang2"
      skin="res/login/light.png"
      x={560}
      y={-60}
      width={800}
      height={800}
      blendMode="add"
      alpha={0.4}
    />
    {/* Everybody looks towards the middle. */}
    {PLACES.map((x, slot) => (
      <image
        var={`img_headImg${slot}`}
        skin={`res/login/loginBg/test${slot + 1}.png`}
        x={x + 110}
        y={20}
        anchorX={0.5}
        scaleX={slot < 3 ? 1 : -1}
        width={220}
        height={680}
        visible={slot < 2 || slot > 3}
      />
    ))}
    <image var="img_huaban3" skin="res/login/petals.png" x={0} y={60} width={640} height={400} />
    <image var="img_huaban4" skin="res/login/petals.png" x={640} y={200} width={640} height={400} />
    <image name="huaban1" skin="res/login/petal1.png" x={260} y={160} width={42} height={35} />
    <image name="huaban2" skin="res/login/petal2.png" x={940} y={300} width={42} height={35} />
  </panel>,
  <image var="img_bgMask" skin="res/kit/vignette.png" {...full} />,
  <image name="logo" skin="res/login/logo.png" centerX={0} top={28} width={420} height={180} />,
  <box var="box_uiContainer" {...full} mouseThrough />,
  <TextButton
    var="btn_gameLvTip"
    skin="res/login/gamelv_12.png"
    right={24}
    top={24}
    width={72}
    height={92}
    {...middle}
  />,
  <label look="over" fontSize={20} centerX={0} bottom={42} align="center" bold text="健康游戏忠告" />,
  <label fontSize={18} color={color.ivory} stroke={3} strokeColor={color.night} centerX={0} bottom={14} align="center">
    抵制不良游戏，拒绝盗版游戏。注意自我保护，谨防受骗上当。适度游戏益脑，沉迷游戏伤身。合理安排时间，享受健康生活。
  </label>,
  timeline(
    "ani1",
    { loop: true },
    blink(["img_guang1"], 0.1, 192, 0, 0.35),
    blink(["img_guang2"], 0.05, 240, 0, 0.3),
    bob("huaban1", 160, 40, 240),
    bob("huaban2", 300, 60, 240),
    {
      target: "sky",
      props: { skin: times(13, (hour) => [hour * 240, `res/login/loginBg/login_bg${hour}.jpg`, "step"]) },
    },
  ),
);
