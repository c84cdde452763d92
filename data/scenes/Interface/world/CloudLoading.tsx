/*
 * Fills the view with the map picture and nothing else.
 */
import { scene } from "#scene";
import { full } from "../../../theme/arrange.tsx";

export default scene("View", full, <image var="img_mapMini" skin="res/index/map_bg.jpg" {...full} covers />);
