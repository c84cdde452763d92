/*
 * Offers one empty box that fills the view.
 */
import { scene } from "#scene";
import { full } from "../theme/arrange.tsx";

export default scene("View", full, <box var="video_FullScreen" {...full} />);
