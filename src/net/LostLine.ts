/** Why a call fails when its line is gone. The game asks the player about that once, not for every call. */
export class LostLine extends Error {
  constructor() {
    super("connection closed");
  }
}
