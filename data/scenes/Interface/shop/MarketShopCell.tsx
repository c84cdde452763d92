/*
 * Ware cell that takes everything from the defaults of wareCell.
 */
import { wareCell } from "../../../theme/wares.tsx";

export default wareCell();
