import { SkillTypeEm } from "../../../battle/skill/SkillTypeEm.ts";
import type { Unit } from "../../../battle/unit/Unit.ts";
import { E } from "../../../common/E.ts";
import { GG } from "../../../common/GameGlobal.ts";
import { Rezirevaro } from "../../../common/names/Rezirevaro.ts";
import { UI } from "../../../common/names/UI.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { clock } from "../../../engine/Clock.ts";
import { Image } from "../../../engine/controls/Image.ts";
import type { Node } from "../../../engine/Node.ts";
import type { Actor } from "../../../world/actor/Actor.ts";
import { ActorZOrder } from "../../../world/actor/drawOrder.ts";
import { CameraType } from "../../../world/CameraType.ts";
import { current } from "../../../world/current.ts";
import type { World } from "../../../world/World.ts";
import { WorldLayerType } from "../../../world/WorldType.ts";

/** The camera doesn't always get there. */
const PATIENCE_MS = 2000;
const SHOW_MS = 800;
/** Speed of the game for so many real seconds. */
const SLOW = [0.3, 0.22] as const;

/** A great skill gets the stage: the camera goes to whoever casts it and comes nearer, and for a moment time slows down. */
export class CloseUp {
  private wanted?: { caster: Unit; skillID: number; world: World; until: number };
  private restore?: () => void;

  constructor(private readonly cast: (skillID: number, caster: Unit) => boolean) {}

  /** Until the camera is there nobody else gets one. */
  get isWaiting(): boolean {
    return this.wanted !== undefined;
  }

  private wait(wanted?: CloseUp["wanted"]) {
    this.wanted = wanted;
    clock.clear(this, this.approach);
    if (wanted) clock.everyFrame(this, this.approach);
    E.eventParam(UI.Evt.TRIGGER_BTN_STATE, this, !wanted);
  }

  /** False while he is busy with another skill, or somebody else is on his way to a great one. */
  begin(caster: Unit, skillID: number): boolean {
    const { world } = current;
    const casting = caster.skill.getCastingSkill();
    const isBusy = casting && casting.cfg.skillType !== SkillTypeEm.NormalAtk;
    if (this.isWaiting || isBusy || !world?.mode?.battleShared) return false;
    world.mode.battleShared.setTempFocusActor(caster.data as Actor);
    this.wait({ caster, skillID, world, until: clock.time + PATIENCE_MS });
    return true;
  }

  private approach() {
    const { caster, skillID, world, until } = this.wanted!;
    const { camera } = world;
    const isThere =
      camera.cameraType === CameraType.FixedFocus || Math.abs(caster.x - camera.x) <= camera.stageWorldWidth / 2;
    if (current.world === world && !isThere && clock.time < until) return;
    this.wait();
    if (current.world !== world) return;
    if (!caster.isDead()) {
      caster.skill.cancelCast();
      if (this.cast(skillID, caster)) return this.show(caster, skillID, world);
    }
    if (!this.restore) world.mode?.battleShared?.setTempFocusActor();
  }

  private show({ data, vocation }: Unit, skillID: number, world: World) {
    E.eventParam(Rezirevaro.Evt.SHOW_TRIGGER_SKILL_SPINE, this, vocation, skillID);
    const { camera } = world;
    this.restore ??= this.darken(world, (data as Actor).skeletonBody.parent as Node);
    camera.cameraType = CameraType.HeroFocus;
    world.scale = GG.Setting.CAMERA_TRIGGERSKILL_SCALE;
    camera.setTimeScale(...SLOW);
    clock.once(SHOW_MS, this, this.end);
  }

  /** Nothing but fighters and their effects stands out. Answers what brings the stage back. */
  private darken(world: World, layer: Node): () => void {
    const { level, camera, scale } = world;
    const { cameraType } = camera;
    const night = layer.addChild(new Image());
    night.skin = resPaths.RES_TRANSLUCENT_IMAGE;
    night.size(level.width, level.height);
    night.zIndex = ActorZOrder.Special;
    const effects = world.getRoot(WorldLayerType.TopSFX);
    effects.zIndex = 1;
    return () => {
      night.destroy();
      if (!world.running) return;
      camera.cameraType = cameraType;
      effects.zIndex = 0;
      world.scale = scale;
      world.mode?.battleShared?.setTempFocusActor();
    };
  }

  /** Also when the world goes. */
  end() {
    clock.clear(this, this.end);
    this.restore?.();
    this.restore = undefined;
    if (this.isWaiting) this.wait();
  }
}
