/*
 * Frame of the shop: a column of tabs on the left, and beside it a dark panel with a stack for the
 * chosen page.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";
import { Backdrop } from "../../../theme/heroPages.tsx";
import { skin } from "../../../theme/kit.ts";
import { Sound, TopBar } from "../../../theme/parts.tsx";

/**
 * The stack starts empty and lies 22 inside the panel on the left and 16 on the right.
 */
export default scene(
  "View",
  full,
  <Backdrop view="night" var="img_bg" />,
  <image var="img_right" {...skin("panelDark")} left={186} right={14} top={82} bottom={12} alpha={0.85} />,
  <tab
    var="tab_list"
    look="side"
    labels="创世商店,集市商店"
    selectedIndex={0}
    direction="vertical"
    space={10}
    left={12}
    top={96}
    width={170}
  >
    <Sound click="tab2" />
  </tab>,
  <stack var="viewStack" left={208} right={30} top={100} bottom={28} />,
  <TopBar title="商店" currency="box_currency" />,
  <Sound close="close2" />,
);
