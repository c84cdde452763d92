/*
 * Sets two side tabs, bag first and skills second, into the frame shared by the hero pages, held
 * to the right edge at any screen width.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { PagesFrame } from "../../../theme/heroPages.tsx";
import { SideTabs } from "../../../theme/parts.tsx";

export default scene(
  "View",
  full,
  <PagesFrame>
    <image var="img_right" right={12} top={104} width={160} height={300}>
      <SideTabs
        var="tab_list"
        items={[
          { caption: "背包", red: "byCode" },
          { caption: "技能", red: "byCode" },
        ]}
      />
    </image>
  </PagesFrame>,
);
