import type { Message } from "../src/net/messages.ts";

type Frame = Message & { type: "LoginRequest" | "RpcRequest" };

const MAX_WORD = 200;

const isWord = (value: unknown) => typeof value === "string" && value.length <= MAX_WORD;

/** What a client has sent, if it is something that a client may send. Nothing else is answered or logged. */
export function readFrame(text: unknown): Frame | undefined {
  let frame: Partial<Frame> | null;
  try {
    frame = JSON.parse(String(text));
  } catch {
    return undefined;
  }
  const isLogin = frame?.type === "LoginRequest" && isWord(frame.token);
  const isCall = frame?.type === "RpcRequest" && Number.isSafeInteger(frame.id) && isWord(frame.path);
  return isLogin || isCall ? (frame as Frame) : undefined;
}
