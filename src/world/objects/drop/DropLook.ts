/*
 * Builds and animates what is seen of one drop, all under a single body node. `load` puts up the
 * picture and starts the lights without waiting for them; after that `update` moves the body each
 * frame, and `land` marks the moment when a falling drop comes to lie. Skeletons are borrowed from
 * the world's pool and go back through `free`. Because the lights load on their own, `land` can
 * run before they exist, and `shine` then catches up.
 */
import type { Texture } from "pixi.js";
import { GG } from "../../../common/GameGlobal.ts";
import { resPaths } from "../../../common/resPaths.ts";
import { DB } from "../../../config/DB.ts";
import { Sprite } from "../../../engine/controls/Sprite.ts";
import { loader } from "../../../engine/Loader.ts";
import { Node } from "../../../engine/Node.ts";
import type { Skeleton } from "../../../engine/skeleton/Skeleton.ts";
import { SpecialGachaType } from "../../../model/chapters/storyTypes.ts";
import { ItemType } from "../../../model/item/ItemType.ts";
import { SkeletonAsyncSet } from "../../effects/SkeletonAsyncSet.ts";
import type { World } from "../../World.ts";
import { WorldLayerType } from "../../WorldType.ts";
import { BottomNameView } from "./BottomNameView.ts";

const FLASH = "wupindiaoluo_guang1.sk";
const FULL_FLASH = "wupindiaoluo_guang2.sk";
/** Seconds from one glint on lying equipment to the next. */
const GLINT_SECONDS = 3;
/** Loot of a boss that shines like a gem stone. */
const SHINING_ITEM = 20101;
const NAME_BELOW = 10;

/** Order within a drop. */
enum Depth {
  Behind = 1,
  Light = 2,
  Picture = 3,
  Glint = 4,
  Front = 999,
}

const folder = resPaths.RES_DROP_COIN_PATH_URL;

/** What is seen of a drop. The better the thing, the more it shines. */
export class DropLook {
  /** Stands where the drop does. */
  readonly body: Node;
  private picture?: Sprite | Skeleton;
  private pillar?: Skeleton;
  private flash?: Skeleton;
  private glint?: Skeleton;
  /** All effects around the picture but the pillar. */
  private readonly lights = new Set<Skeleton>();
  private readonly skeletons: SkeletonAsyncSet;
  private readonly quality: number;
  /**
   * Seconds to the next glint. It is undefined until `land` has run, so it also tells whether the
   * drop has landed.
   */
  private untilGlint?: number;

  constructor(
    world: World,
    private readonly cid: number,
    private readonly kind: SpecialGachaType | undefined,
    private readonly scale: number,
  ) {
    this.skeletons = new SkeletonAsyncSet(world.topSFXSKPool);
    this.quality = DB.ItemJson.get(cid)?.quality ?? 0;
    this.body = world.getRoot(WorldLayerType.TopSFX).addChild(new Node());
    this.body.zIndex = Depth.Picture;
  }

  /** Answers as soon as there is something to see, or nothing to wait for. */
  async load(url: string, isIcon: boolean, isLying: boolean) {
    const { body, scale } = this;
    if (isIcon) {
      // Anchored at the middle of its lower edge, so that the picture stands on the drop's point
      // instead of hanging around it.
      const picture = Object.assign(new Sprite(), { anchorX: 0.5, anchorY: 1, zIndex: Depth.Picture });
      picture.scale.set(scale);
      this.picture = body.addChild(picture);
      await new Promise<unknown>((resolve) => loader.load<Texture>(url, resolve));
      picture.skin = url;
    } else {
      this.picture = await this.add(url, Depth.Picture, scale);
      this.picture?.play(0, true);
    }
    // The body may have been destroyed during the wait. The lights are not awaited, so a slow
    // effect doesn't hold up the drop.
    if (!body.destroyed) void this.shine(isLying);
  }

  /** Takes a skeleton from the world's pool. */
  private async add(url: string, depth: Depth, scale = 1): Promise<Skeleton | undefined> {
    const skeleton = await this.skeletons.alloc(url);
    if (!skeleton) return undefined;
    // A pooled skeleton may still carry what its last user set, such as the alpha of 0 that a
    // pillar gets in `shine`.
    skeleton.pos(0, 0);
    skeleton.scale.set(scale);
    skeleton.angle = 0;
    skeleton.alpha = 1;
    skeleton.playbackRate = 1;
    skeleton.zIndex = depth;
    return this.body.addChild(skeleton);
  }

  private async addLight(url: string, depth: Depth, isLooping = true): Promise<Skeleton | undefined> {
    const light = await this.add(url, depth);
    if (!light) return undefined;
    this.lights.add(light);
    const { height = 0 } = this.picture ?? {};
    // Half the scaled height up, which is the middle of the picture: a height of 80 at scale 1.5
    // gives y = -60. Without a picture it stays at 0.
    light.pos(0, (-height * this.scale) / 2);
    if (isLooping) light.play(0, true);
    return light;
  }

  private async shine(isLying: boolean) {
    const { kind, cid, quality } = this;
    const { Equip, Item } = SpecialGachaType;
    const isGem = DB.ItemJson.get(cid)?.type === ItemType.GemStone || cid === SHINING_ITEM;
    if (kind === Item && isGem) this.flash = await this.addLight(folder + FLASH, Depth.Behind);
    const row = kind === Equip ? DB.QualityJson.get(quality) : undefined;
    if (!row) return;
    if (quality > GG.Setting.DROP_BOSS_EQUIP_QUALITY) {
      void this.addLight(folder + FULL_FLASH, Depth.Front, false).then((light) => light?.play(0));
    }
    // The third result is skipped, since that effect just loops and is reached through `lights`
    // when it has to go.
    const [flash, pillar, , glint] = await Promise.all([
      this.addLight(folder + FLASH, Depth.Behind),
      row.itemPillarEff ? this.add(folder + row.itemPillarEff, Depth.Behind, row.scale) : undefined,
      row.itemEff ? this.addLight(folder + row.itemEff, Depth.Light) : undefined,
      this.addLight(resPaths.RES_DROP_LIGHT_FLUSH_URL, Depth.Glint, false),
    ]);
    // Everything below touches children of the body, which may be gone after the wait.
    if (this.body.destroyed) return;
    this.flash = flash;
    this.pillar = pillar;
    this.glint = glint;
    pillar?.play(0, true);
    if (glint) this.placeGlint(glint);
    // If the drop came to lie while these were loading, `land` found neither pillar nor flash, so
    // its work on them is done here. A drop that lies from the start never lands: it shows its
    // pillar at once, but its glint stays hidden.
    const hasLanded = this.untilGlint !== undefined;
    if (pillar) pillar.alpha = isLying || hasLanded ? 1 : 0;
    if (glint) glint.visible = hasLanded;
    if (hasLanded) this.endFlash();
  }

  private placeGlint(glint: Skeleton) {
    const [x, y] = GG.Setting.DROP_EQUIP_WHITE_FLUSH_OFFSET;
    const { width = 0, height = 0 } = this.picture ?? {};
    // The offset is a share of the picture, from its upper left corner, while the origin is at the
    // middle of the lower edge. An offset of [0.75, 0.25] on a picture of 80 by 60 at scale 1
    // gives (20, -45).
    glint.pos((x - 0.5) * width * this.scale, (y - 1) * height * this.scale);
  }

  /** It has come to lie. Good equipment says what it is. */
  land() {
    const { pillar, cid, kind, quality, body } = this;
    // Zero and not the full interval, so the first `update` that finds a glint plays it right
    // away.
    this.untilGlint = 0;
    if (pillar) pillar.alpha = 1;
    this.endFlash();
    if (kind === SpecialGachaType.SkillBall && this.picture && "template" in this.picture) this.picture.play(1, true);
    // Equipment exactly at this quality gets its name but not the full flash, for which `shine`
    // asks for more.
    if (kind !== SpecialGachaType.Equip || quality < GG.Setting.DROP_BOSS_EQUIP_QUALITY) return;
    const name = new BottomNameView(DB.ItemJson.get(cid)?.name ?? "", DB.QualityJson.get(quality)?.fontColor ?? "");
    body.addChild(name).pos(0, NAME_BELOW);
  }

  private endFlash() {
    if (this.flash) this.free(this.flash);
    this.flash = undefined;
  }

  /** `dt` is in seconds. */
  update(x: number, y: number, dt: number) {
    this.body.pos(x, y);
    if (this.untilGlint === undefined || !this.glint) return;
    this.untilGlint -= dt;
    if (this.untilGlint > 0) return;
    this.untilGlint = GLINT_SECONDS;
    this.glint.visible = true;
    this.glint.play(0);
  }

  /** Of the picture alone: the pillar of a thing that comes back stays. */
  set visible(visible: boolean) {
    if (this.picture) this.picture.visible = visible;
  }

  removeLights() {
    for (const light of this.lights) this.free(light);
    // Both were in `lights` and are back in the pool by now. A flash kept here would be freed a
    // second time by `endFlash`.
    this.flash = this.glint = undefined;
  }

  /** While it flies only the thing itself is seen. */
  removeBgSpine() {
    // A waiting drop calls this in each frame of its flight, so a repeated call has to find
    // nothing left to do.
    if (this.lights.size > 0) this.removeLights();
    if (this.pillar) this.free(this.pillar);
    this.pillar = undefined;
    for (const child of this.body.children) if (child instanceof BottomNameView) child.destroy();
  }

  private free(skeleton: Skeleton) {
    const { pool } = this.skeletons;
    this.lights.delete(skeleton);
    // Neither a destroyed skeleton nor a pool whose root is gone can take part in a return.
    if (skeleton.destroyed || pool.root.destroyed) return;
    // Moving it under the pool's root also takes it off the body, so it is no longer a child when
    // `destroy` ends the body.
    pool.root.addChild(skeleton);
    pool.free(skeleton);
  }

  destroy() {
    this.skeletons.clear();
    this.removeBgSpine();
    // Only a skeleton has a `template`. A sprite was made for this drop alone and doesn't belong
    // to the pool.
    if (this.picture && "template" in this.picture) this.free(this.picture);
    this.picture = undefined;
    this.body.destroy();
  }
}
