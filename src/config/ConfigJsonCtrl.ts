import { E } from "../common/E.ts";
import { Evt } from "../common/Evt.ts";
import { loadJs } from "../common/loadJs.ts";
import { replace } from "../common/StringUtil.ts";
import { loader } from "../engine/Loader.ts";
import type { Row, TableKey } from "./rows.ts";
import { TableAccess, translateData } from "./TableAccess.ts";
import { tables } from "./tables/index.ts";

/** The name of a table in `DB`: `skill` is `SkillJson`. */
export type InterfaceName<K extends string> = `${Capitalize<K>}Json`;

export const interfaceName = <K extends string>(key: K) =>
  `${key[0].toUpperCase()}${key.slice(1)}Json` as InterfaceName<K>;

export type Tables = { [K in TableKey as InterfaceName<K>]: TableAccess<Row<K>> };

/** Tables as the data file holds them: the column names first, then the rows. */
export type RawTables = Record<string, unknown[][]>;

/** In the order of conversion: the sample sheet, then the others by their character codes. */
const keys = Object.keys(tables).sort() as TableKey[];
keys.unshift(...keys.splice(keys.indexOf("Sheet1"), 1));

/** The table of this server's invented neighbours. Data files that others have made don't hold it. */
const OWN: TableKey = "neighbour";

const fetchTables = () => loadJs<RawTables>(loader.address(ConfigJsonCtrl._JsonPath));

let ahead: Promise<RawTables> | undefined;

/** Loads the configuration tables and gives their rows and texts. */
export const ConfigJsonCtrl = {
  _JsonPath: "dynamic/datas/json/zmjson",
  _JsonDatas: {} as RawTables,
  JsonRegister: keys.map((key) => [key, interfaceName(key)] as const),
  /** Holds each table from its conversion on. */
  Interface: {} as Tables,
  /** Tables that the data file lacks. The first of them ends the conversion, so the game can't be entered. */
  missing: [] as TableKey[],

  translateData,

  /** The tables can be read from `DATA_JSON_READY` on. */
  LoadJson(failed: (error: unknown) => void = console.error) {
    ConfigJsonCtrl.asyncLoadJson().catch(failed);
  },

  async asyncLoadJson() {
    ConfigJsonCtrl.onJsonLoaded(await (ahead?.catch(fetchTables) ?? fetchTables()));
  },

  /** The tables can be read when this is done, but nobody is told before `LoadJson`. */
  loadAhead(): Promise<RawTables> {
    ahead ??= fetchTables().then((data) => {
      ConfigJsonCtrl.convert(data);
      return data;
    });
    return ahead;
  },

  onJsonLoaded(data?: RawTables) {
    if (data) ConfigJsonCtrl.init(data);
    else console.error("ConfigJsonCtrl error json loaded failed");
  },

  init(data: RawTables) {
    if (data !== ConfigJsonCtrl._JsonDatas) ConfigJsonCtrl.convert(data);
    E.event(Evt.DATA_JSON_READY, ConfigJsonCtrl);
  },

  convert(data: RawTables) {
    console.log("开始统计数据转换");
    const begin = performance.now();
    const access = ConfigJsonCtrl.Interface as Record<string, TableAccess<object>>;
    let rowCount = 0;
    ConfigJsonCtrl._JsonDatas = data;
    ConfigJsonCtrl.missing = keys.filter((key) => !data[key]?.length && key !== OWN);
    for (const [key, name] of ConfigJsonCtrl.JsonRegister) {
      if (key === ConfigJsonCtrl.missing[0]) {
        console.error(`配置表不存在，请查看文件夹里是否存在配置表：${key}`);
        break;
      }
      access[name] ??= new TableAccess();
      rowCount += access[name].convert(data[key] ?? [["id"]]);
    }
    console.log(`数据转换完毕: ${rowCount} rows in ${Math.round(performance.now() - begin)} ms`);
  },

  get<N extends keyof Tables>(name: N, id: number | string) {
    return ConfigJsonCtrl.Interface[name]?.get(id) as ReturnType<Tables[N]["get"]>;
  },

  keys(name: keyof Tables) {
    const table = ConfigJsonCtrl.Interface[name];
    if (!table) console.error(`ConfigJsonCtrl error data keys invalid ${name}`);
    return table?.keys();
  },

  foreach<N extends keyof Tables>(name: N, visit: Parameters<Tables[N]["foreach"]>[0]) {
    (ConfigJsonCtrl.Interface[name] as TableAccess<any>)?.foreach(visit);
  },

  /** The text of a language key with its places {0}, {1} and so on filled; an unknown key shows as itself. */
  lang(key: string, ...values: unknown[]): string {
    const row = key && ConfigJsonCtrl.Interface.Lang_cnJson?.get(key);
    return row ? replace(row.content, ...values) : key;
  },
};
