import type { Call } from "./catalogue.ts";
import { catalogue, pathOf } from "./catalogue.ts";

type Method<C> = C extends Call<infer Args, infer Result> ? (...args: Partial<Args>) => Promise<Result> : never;

/** `rpc.hero.levelup(1)` calls "Hero.levelup" and answers once its changes to the player have been made. */
export type RpcClient = {
  readonly [S in keyof typeof catalogue]: {
    readonly [M in keyof (typeof catalogue)[S]]: Method<(typeof catalogue)[S][M]>;
  };
};

/** Anything that carries a remote call to the server. */
interface Caller {
  callRpc(path: string, data: readonly unknown[]): Promise<any>;
}

/** Arguments that a caller leaves out travel as null in their places. */
const padded = (args: readonly unknown[], arity: number) => Array.from({ length: arity }, (_, i) => args[i] ?? null);

export function createRpcClient(session: Caller): RpcClient {
  const services = Object.entries(catalogue).map(([service, methods]) => [
    service,
    Object.fromEntries(
      Object.entries(methods).map(([method, { arity }]) => {
        const path = pathOf(service, method);
        return [method, (...args: unknown[]) => session.callRpc(path, padded(args, arity))];
      }),
    ),
  ]);
  return Object.fromEntries(services);
}
