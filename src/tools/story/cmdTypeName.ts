/** How the editor calls each kind of command. */
export const cmdTypeName = [
  "转向",
  "动作",
  "气泡对话",
  "UI展示",
  "单位移动",
  "特效播放",
  "震屏",
  "镜头移动缩放",
  "消失移除",
  "空帧",
  "显隐设置",
  "闪屏",
  "名称血条显隐",
  "播放音效",
];
