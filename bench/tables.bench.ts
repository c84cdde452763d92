/*
 * Makes up a tables file of about 5 MB, times how it is read and converted, and then times looking
 * up rows in one of its tables. Both have a plain counterpart as baseline: JSON.parse of the same
 * text, and a Map with the same rows. Loading comes first, because the look-ups use the table it
 * has filled.
 */
import { readData } from "../src/common/readData.ts";
import { ConfigJsonCtrl } from "../src/config/ConfigJsonCtrl.ts";
import { DB } from "../src/config/DB.ts";
import { timeOf } from "./measure.ts";

const FILE_SIZE = 5e6;
const LOOKUPS = 2e7;

/** All tables, filled with rows like those of monsters until the file is as long as that of a large game. */
function largeFile(): string {
  const row = [
    0,
    "云团怪",
    4,
    0,
    101,
    5110,
    [5121, 5122],
    76,
    70,
    4101,
    1.5,
    true,
    [420, 260, 220, 220],
    "",
    0,
    0,
    0,
    0,
    0,
    0,
  ];
  const header = row.map((_, i) => (i ? `column${i}` : "id"));
  const keys = ConfigJsonCtrl.JsonRegister.map(([key]) => key);
  // With 100 tables and a row of 100 bytes this would be 500 rows each. Bytes are counted rather
  // than characters, as the Chinese name takes three bytes a character.
  const rowsEach = Math.ceil(FILE_SIZE / keys.length / Buffer.byteLength(JSON.stringify(row)));
  const rows = Array.from({ length: rowsEach }, (_, i) => [20101 + i, ...row.slice(1)]);
  return `var zmjson = ${JSON.stringify(Object.fromEntries(keys.map((key) => [key, [header, ...rows]])))}`;
}

/** Nanoseconds for one look-up of changing ids. */
function lookupTime(get: (id: number) => unknown, ids: number[]): number {
  let found = 0;
  const time = timeOf(() => {
    for (let i = 0, at = 0; i < LOOKUPS; i++) {
      // Counting keeps the engine from dropping look-ups whose result nobody uses, and shows below
      // whether a row was missing.
      if (get(ids[at])) found++;
      at = at + 1 === ids.length ? 0 : at + 1;
    }
  });
  if (found !== LOOKUPS) throw new Error("A row is missing");
  // From milliseconds for the whole loop to nanoseconds for one: 400 ms over 20 million look-ups
  // are 20 ns.
  return (time * 1e6) / LOOKUPS;
}

export default async function tables() {
  const text = largeFile();
  const { log } = console;
  console.log = () => {};
  // JSON.parse can't read the assignment in front, so the baseline starts at the first brace.
  const json = text.slice(text.indexOf("{"));
  const parsing = timeOf(() => JSON.parse(json));
  const loading = timeOf(() => ConfigJsonCtrl.init(readData(text, "zmjson")));
  console.log = log;

  const table = DB.MonsterJson;
  const ids = table.keys();
  const plain = new Map(ids.map((id) => [id, table.get(id)]));
  const plainTime = lookupTime((id) => plain.get(id), ids);
  const tableTime = lookupTime((id) => table.get(id), ids);
  // Lets go of the large tables, as later benchmarks run in the same process.
  for (const name in DB) delete DB[name as keyof typeof DB];
  return [
    { name: "tables file of 5 MB read and converted", value: loading, unit: "ms", baseline: parsing },
    { name: "look-up of a row", value: tableTime, unit: "ns", baseline: plainTime },
  ];
}
