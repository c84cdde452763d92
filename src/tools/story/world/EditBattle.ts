import { stage } from "../../../engine/Stage.ts";
import { InstanceBattleComp } from "../../../modes/chapter/InstanceBattleComp.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { Port } from "../../../world/map/records.ts";
import type { SwitchWorldEvent } from "../../../world/SwitchWorldEvent.ts";
import type { World } from "../../../world/World.ts";

const EDIT_PORT = 666999;
/** Whoever is followed stands below the middle by this share of the view. */
const LOOK_ABOVE = 0.25;
const FOLLOW_SPEED = 2;
const SCALE_SPEED = 4;

/** A map without an entrance gets one where somebody else comes in, or on its first ground. */
function openPort({ records: { ports, spawnPoints }, level }: World, request: SwitchWorldEvent) {
  const isThere = request.portIndex === 0 ? ports.length > 0 : ports.some(({ id }) => id === request.portIndex);
  if (isThere) return;
  const ground = level.graph.nodes[0]?.data.platform;
  const { x, y } = spawnPoints[0] ?? { x: ground?.left ?? 0, y: ground?.y ?? 0 };
  ports.push(new Port(EDIT_PORT, x, y));
  request.portIndex = EDIT_PORT;
}

/** A map of a chapter with everybody on it, where nobody fights and no gate leads away. */
export class EditBattle extends InstanceBattleComp {
  constructor(world: World, request: SwitchWorldEvent) {
    openPort(world, request);
    super(world, request);
  }

  override begin() {
    super.begin();
    for (const gate of this.world.exitPorts.splice(0)) gate.destroy();
  }

  override update(dt: number) {
    const { level, preloadRect, clickEvent } = this.world;
    const { x, y, right, bottom } = level.rect;
    // Commands may be about anybody, so all figures load.
    preloadRect.set(x, y, right, bottom);
    // Or the hero of the harbour would go wherever the mouse has clicked.
    clickEvent.clear();
    super.update(dt);
  }

  override processDieEvents() {
    this.battleShared.clearDieEvents();
  }

  /** Follows also those who can't move by themselves. */
  updateCamera(dt: number): boolean {
    const { cameraMgr, camera, focusActor } = this.world;
    if (camera.cameraType === CameraType.NoFocus) return true;
    if (!focusActor) return false;
    const y = focusActor.y - LOOK_ABOVE * stage.height;
    camera.tick(dt, focusActor.x, y, FOLLOW_SPEED, cameraMgr.debugCamera(cameraMgr.scale), SCALE_SPEED);
    this.world.updateMapAndRoot(dt);
    return false;
  }
}
