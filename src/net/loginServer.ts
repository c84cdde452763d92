/**
 * Builds the addresses for three kinds of login request and fetches the answer. A caller makes an
 * address with one of the builders and hands it to askLoginServer, which resolves with the host,
 * port and token of a game server or throws. No state is kept between calls.
 */
export enum LoginRetCode {
  OK = 0,
  ParamInvalid = 1,
  AuthFailed = 2,
}

export enum OSEnum {
  Android = 0,
  IOS = 1,
}

/** Where to play, as the login server says. */
export interface LoginAnswer {
  host: string;
  port: number;
  /** Opens the game server once. */
  token: string;
  /** Whether the account was made just now. */
  new: boolean;
}

const TIMEOUT_MS = 5000;

/**
 * Only the values are encoded, so path and parameter names must already fit an address: account "a
 * b" ends up as login?account=a%20b.
 */
const url = (host: string, port: number, path: string, query: Record<string, string | number>) =>
  `http://${host}:${port}/${path}?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join("&")}`;

export const makeLoginUrl = (host: string, port: number, account: string) => url(host, port, "login", { account });

export const makeGoogleLoginUrl = (
  host: string,
  port: number,
  account: string,
  googleToken: string,
  displayName: string,
  photoUrl: string,
  email: string,
  os: OSEnum,
) => url(host, port, "googlelogin", { account, googleToken, os, displayName, photoUrl, email });

export const makeQJLoginUrl = (
  host: string,
  port: number,
  account: string,
  qjUserId: string,
  qjToken: string,
  os: OSEnum,
) => url(host, port, "qjlogin", { account, qjUserId, qjToken, os });

async function ask(address: string): Promise<{ code: LoginRetCode; data: LoginAnswer }> {
  console.debug("httpGet send", new URL(address).pathname);
  const response = await fetch(address, { signal: AbortSignal.timeout(TIMEOUT_MS) });
  const { code, data } = await response.json();
  // A refusal may come without data and passes here with its code; only OK must bring data.
  if (typeof code !== "number" || (code === LoginRetCode.OK && !data)) throw new Error("no answer of a login server");
  return { code, data };
}

/** The address may carry a sign-in token and the answer does: neither is logged. */
export async function askLoginServer(address: string): Promise<LoginAnswer> {
  // Timeout, lost network, unreadable JSON and a malformed answer all end in this one message,
  // with the cause attached. A refusal is thrown below, outside the catch, and so keeps its code.
  const { code, data } = await ask(address).catch((cause) => {
    throw new Error("连接登录服务器失败", { cause });
  });
  console.debug("httpGet recv", code);
  if (code !== LoginRetCode.OK) throw new Error(`login failed ${code}`);
  return data;
}
