import { E } from "../../../common/E.ts";
import { Evt } from "../../../common/Evt.ts";
import type { Drawing } from "../../../engine/draw/Drawing.ts";
import { TeleportAltarState } from "../../../model/chapters/storyTypes.ts";
import type { TeleportAltar } from "../../../world/objects/places/TeleportAltar.ts";
import type { TeleportAltarMgr } from "../../../world/objects/places/TeleportAltarMgr.ts";

const WAY = "#00FF00";
const WAY_WIDTH = 10;

const notice = (text: string) => E.event(Evt.TIP_NOTICE, notice, [text]);

/** The player chooses where an altar takes him: the first tap on another one shows the way, the second goes there. */
export class Journey {
  private chosen?: TeleportAltar;

  /**
   * @param way the line between the altars is drawn here, in world pixels divided by `scale`
   * @param onLeave the hero is on his way
   */
  constructor(
    private readonly altars: TeleportAltarMgr,
    private readonly way: Drawing,
    private readonly scale: number,
    private readonly onLeave: () => void,
  ) {}

  onSelectTeleportAltar(altar: TeleportAltar) {
    const { altars } = this;
    const [from] = altars.getRecordTeleportAltars();
    if (altar.state !== TeleportAltarState.Actived) return notice("此传送点未激活，请先激活");
    // The map was not opened at an altar.
    if (!from) return;
    if (from.uid === altar.uid) return notice("not choose self");
    if (altar === this.chosen) return this.onSureTeleportHandler();
    this.onCannelHandler();
    this.chosen = altar;
    altars.setRecordTeleportAltar(altar);
    this.showWay(from, altar);
  }

  onSureTeleportHandler() {
    this.altars.beginTeleport();
    this.onLeave();
  }

  /** Forgets where to. */
  onCannelHandler() {
    this.chosen = undefined;
    if (this.altars.getRecordTeleportAltars().length > 1) this.altars.removeRecordByIndex(1);
    this.way.clear();
  }

  private showWay({ teleportPoint: from }: TeleportAltar, { teleportPoint: to }: TeleportAltar) {
    const { way, scale } = this;
    way.line(from.x / scale, from.y / scale, to.x / scale, to.y / scale, WAY, WAY_WIDTH / scale);
  }
}
