import { scene } from "#scene";

export default scene(
  "View",
  { mouseEnabled: false },
  <html var="html_rich" fontSize={24} color="#fbf3df" stroke={2} strokeColor="#000000" />,
);
