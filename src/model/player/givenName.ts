/** Names that players bear until they choose one. */
export const givenName = (pid: number, refused: number) => (refused === 0 ? `God${pid}` : `G${refused}_${pid}`);

export const isGivenName = (name: string) => /^G(od|\d+_)\d+$/.test(name);
