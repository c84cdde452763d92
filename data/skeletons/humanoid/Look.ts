/** How a person looks. Colours as "#rrggbb". */
export interface Look {
  skin: string;
  hair: string;
  hairCut: "tousled" | "ponytail" | "spiky" | "buns" | "cap";
  eyes: string;
  coat: string;
  /** Hems, belt and buttons. */
  trim: string;
  shirt: string;
  trousers: string;
  boots: string;
  gloves: string;
  scarf: string;
  skirt?: boolean;
  goggles?: boolean;
  beard?: string;
  /** Colour of a wide straw hat. */
  hat?: string;
}
