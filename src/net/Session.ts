import type { Message } from "./messages.ts";
import { toJson } from "./messages.ts";

/** A web socket, of a browser or of another library. */
export interface Socket {
  onopen: ((event: any) => void) | null;
  onmessage: ((event: any) => void) | null;
  onclose: ((event: any) => void) | null;
  onerror: ((event: any) => void) | null;
  send(text: string): void;
  close(code?: number, reason?: string): void;
}

/** One end of the connection between client and game server. Calls a hook for each kind of message. */
export class Session {
  constructor(readonly ws: Socket) {
    // Looked up at the time of the event, so that they can be replaced while the session lives.
    ws.onopen = () => this.onConnOpen();
    ws.onmessage = ({ data }) => this.onRecvMsg(data);
    ws.onclose = ({ code, reason }) => this.onConnClosed(code, reason);
    ws.onerror = (event) => this.onConnError(event);
  }

  onRecvMsg(text: unknown) {
    let message: Message;
    try {
      message = JSON.parse(String(text));
    } catch {
      console.error("recv msg parse error", String(text).slice(0, 200));
      return;
    }
    if (typeof message !== "object" || message === null) {
      console.error("recv msg invalid data", message);
      return;
    }
    switch (message.type) {
      case "LoginRequest":
        return this.onLoginRequest(message);
      case "LoginResponse":
        return this.onLoginResponse(message);
      case "RpcRequest":
        return this.onRpcRequest(message);
      case "RpcResponse":
        return this.onRpcResponse(message);
      case "PushNotify":
        return this.onPushNotify(message.path, message.data);
      default:
        console.warn("recv no support msg type", (message as { type?: unknown }).type);
    }
  }

  protected onLoginRequest(_message: Message & { type: "LoginRequest" }): void {}
  protected onLoginResponse(_message: Message & { type: "LoginResponse" }): void {}
  protected onRpcRequest(_message: Message & { type: "RpcRequest" }): void {}
  protected onRpcResponse(_message: Message & { type: "RpcResponse" }): void {}
  protected onPushNotify(_path: string, _data: unknown): void {}

  sendMsgObj(message: Message) {
    this.ws.send(toJson(message));
  }

  onConnOpen() {
    console.debug("connection open");
  }
  onConnClosed(code: number, reason: string) {
    console.log("connection closed", code, reason);
  }
  onConnError(event: unknown) {
    console.error("connection error", event);
  }
}
