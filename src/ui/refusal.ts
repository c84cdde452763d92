import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { Lang } from "../config/DB.ts";
import { LostLine } from "../net/LostLine.ts";

/** For codes without a text, and for what failed without saying why. */
const NO_REASON = "操作没有成功，请稍后再试";

/** Codes and faults of the program are written in Latin letters. */
const isText = (text: string) => /[^\0-\x7f]/.test(text);

/** Some codes go on with figures or with the id of what they are about. */
const textOf = (code: string) => (isText(Lang(code)) ? Lang(code) : Lang(code.replace(/[\d:].*$/, "")));

/**
 * Tells the player in words why he can't have something. Takes the code of a rule's check (`const [ok, code] = …`) and
 * whatever a remote call was rejected with. A lost line has a question of its own.
 */
export function tellRefusal(reason: unknown) {
  if (reason instanceof LostLine) return;
  const text = typeof reason === "string" ? textOf(reason) : "";
  const hasText = isText(text);
  if (!hasText) console.error("Refused without a text:", reason);
  E.event(Evt.TIP_NOTICE, tellRefusal, [hasText ? text : NO_REASON]);
}

/**
 * Waits for a remote call and tells the player if it is refused. There is no answer then:
 *
 *     const asked = await ask(rpc.item.useItem(uid, 1, 0));
 *     if (asked) show(asked.answer);
 */
export async function ask<T>(call: Promise<T>): Promise<{ answer: T } | undefined> {
  try {
    return { answer: await call };
  } catch (reason) {
    tellRefusal(reason);
  }
}
