import { interfaceName } from "./ConfigJsonCtrl.ts";
import { DB } from "./DB.ts";
import { DBCExt, DBCMeta } from "./DBCMeta.ts";

type Id = number | string;
type AnyRow = Record<string, any>;

/** Where `DBC` takes its rows from. The session installs both calls at login, tools and servers at their start. */
export const DBCConfig = {
  cbGet: undefined as ((name: string, id: Id) => any) | undefined,
  cbKeys: undefined as ((name: string) => any[] | undefined) | undefined,

  initRowExt(name: string, row: AnyRow) {
    for (const { name: field, type } of DBCMeta.ext[name] ?? []) {
      const meta = DBCExt.meta[type];
      if (!meta) throw new Error(`dbc ext type ${type} not found`);
      row[field] = DBCExt.parseTupleArray(row, field, meta);
    }
  },

  /** Reads from `DB`, whose rows gain their lists on the first reading. */
  readTables() {
    const tableNames = new Map<string, keyof typeof DB>(DBCMeta.ConfigNames.map((name) => [name, interfaceName(name)]));
    const tableOf = (name: string) => DB[tableNames.get(name)!];
    DBCConfig.cbKeys = (name) => tableOf(name)?.keys();
    DBCConfig.cbGet = (name, id) => {
      const row: AnyRow | undefined = tableOf(name)?.get(id);
      if (row && !row.__ext_inited__) {
        row.__ext_inited__ = true;
        DBCConfig.initRowExt(name, row);
      }
      return row;
    };
  },
};
