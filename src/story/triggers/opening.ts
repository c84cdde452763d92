// The opening story is told in steps. The server keeps the last one, so that it goes on there after a break.

/** The player has heard of his name, or has skipped what comes before. */
export const NAMED = "file_name";
/** What comes before that. */
export const BEFORE_NAME = [88801, 88802, 88803, 88804, 88805, 88806, 88807, 88808];
export const FROM_NAME = 88809;
/** The film before all of it. */
export const FIRST_FILM = "animation01_1.mp4";

/** Triggers that reach a step. */
export const steps: Record<number, string> = {
  [FROM_NAME]: NAMED,
  88817: "file_end01",
  9990101: "file_guide_start",
};

/** There when the story goes on. */
export const WAITING_ACTOR = { typeID: 48, x: 1285, y: 1200 };

/** A skip before the name leads to the name, by the triggers that clear the stage for it. */
export const SKIP_MARK = 88806;
export const SKIPPED = "88801|88802|88803|88804|88805";
export const SKIP_TO = "88803|88807|88808";
