import type { Child } from "#scene";
import { times } from "./arrange.tsx";
import { Dim, Icon, Popup, Skin } from "./parts.tsx";

export const GRADE = "dynamic/datas/icon/arena/grade_1.png";

/** Width of a row in the arena's lists. */
export const ROW = 960;

/** The faces of a team. A place without a hero stays empty. */
export const Heads = ({ name = "heroHead", x, y = 10 }: { name?: string; x: number; y?: number }) =>
  times(3, (index) => (
    <Icon var={`${name}${index + 1}`} name={`${name}${index + 1}`} scale={0.75} x={x + index * 80} y={y} />
  ));

/** Who it is: name, level and guild. */
export const Fighter = ({ x }: { x: number }) => [
  <label var="lab_name" look="light" fontSize={22} x={x} y={14} text="名字六个字吧" />,
  <label var="lab_playerLv" look="smallLight" x={x} y={52} text="Lv.300" />,
  <label var="lab_guildName" look="smallLight" x={x + 74} y={52} text="瓜皮养老院" />,
];

/** A place in the ranking, as a cell and as the player's own line. */
export const Ranked = ({ rank }: { rank: string }) => (
  <>
    <Skin of="card" width={ROW} height={92} />
    <label var="lab_rank" look="number" fontSize={28} x={10} y={28} width={100} align="center" text={rank} />
    <image var="img_rank" skin="res/arena/img_rank_1.png" x={28} y={14} width={64} height={64} visible={false} />
    <image var="img_rankIcon" skin={GRADE} x={122} y={8} width={76} height={76} />
    <Icon var="view_head" scale={0.75} x={206} y={10} visible={false} />
    <Fighter x={222} />
    <Heads x={480} />
    <label var="lab_rankScore" look="number" fontSize={28} x={760} y={28} width={180} align="center" text="1900" />
  </>
);

/** A panel over the arena, which also closes with a press beside it. */
export const ArenaPanel = ({ title, note, children }: { title: string; note?: string; children: Child }) => (
  <>
    <Dim />
    <Popup var="img_main" dark size={[1010, 620]} centerY={20} title={title} close>
      {note && <label look="smallLight" x={0} y={584} width={1010} align="center" text={note} />}
      {children}
    </Popup>
  </>
);
