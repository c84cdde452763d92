/** How an altar is used. */
export enum AltarInteractorEm {
  /** Only by blows and triggers. */
  None = 0,
  EnterArea = 1,
  /** A press for each step. */
  ClickBtn = 2,
  /** The steps follow each other as long as the button is held. */
  PushBtn = 3,
  /** A step is drawn up while the button is held, and strikes when it is let go. */
  PushUpBtn = 4,
  /** Held, it is pushed along the ground; struck, it breaks. */
  PushBox = 5,
}
