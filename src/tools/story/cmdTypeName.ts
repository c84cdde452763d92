import type { StoryCommandKind } from "../../story/timeline/commands.ts";
import { StoryCMDTypeEnum } from "../../story/timeline/commands.ts";

/** How the editor calls each kind of command. */
export const cmdTypeName = Object.values({
  [StoryCMDTypeEnum.TurnAround]: "转向",
  [StoryCMDTypeEnum.Action]: "动作",
  [StoryCMDTypeEnum.PopoChatter]: "气泡对话",
  [StoryCMDTypeEnum.ShowUI]: "UI展示",
  [StoryCMDTypeEnum.Move]: "单位移动",
  [StoryCMDTypeEnum.ShowEff]: "特效播放",
  [StoryCMDTypeEnum.ShakeScreen]: "震屏",
  [StoryCMDTypeEnum.CameraMove]: "镜头移动缩放",
  [StoryCMDTypeEnum.ActorGoDie]: "消失移除",
  [StoryCMDTypeEnum.Empty]: "空帧",
  [StoryCMDTypeEnum.Visible]: "显隐设置",
  [StoryCMDTypeEnum.FlushScene]: "闪屏",
  [StoryCMDTypeEnum.HpBarNameVis]: "名称血条显隐",
  [StoryCMDTypeEnum.PlaySound]: "播放音效",
} satisfies Record<StoryCommandKind, string>);
