import type { Container } from 'pixi.js';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { clock } from '@/engine/clock';
import { QueueMgr } from '../move/QueueMgr';
import { DragonAction } from '../objects/DragonAction';
import { ObjectLayers } from './ObjectLayers';

const LIFT_FRAMES = 120;
const SORT_FRAMES = 4;
/** Least milliseconds between two sorts of a kind. */
const SORT_PAUSE = 120;
/** How long the order of a story scene is left alone. */
const STORY_HOLD = 4000;
/** Actors this many pixels from the player, or more, are out of sight and not sorted. */
const SORT_REACH = 1000;

type Drop = Container & { quality?: number };

const byDepth = (a: Container, b: Container): number => a.y - b.y;
/** Common drops count as equals; precious ones lie above them by quality. */
const rank = ({ quality = 0 }: Drop): number => (quality < GConst.QUALITY_ZHIBAO ? 0 : quality);

/** Gives a layer's children that order. */
function arrange(layer: Container, order: readonly Container[]): void {
  order.forEach((child, index) => {
    if (layer.children[index] !== child) layer.setChildIndex(child, index);
  });
}

/** The object layers with their drawing order: actors by depth, the own party above them, precious drops on top. */
export class DepthOrder extends ObjectLayers {
  /** A time-stop cinematic is running. */
  spaceStop = false;
  /** What darkens the actors below it during a time stop. */
  private shade: Container | null = null;
  private lastSort = -Infinity;
  private lastJqpx = -Infinity;

  constructor() {
    super({ label: 'SceneAssets', isRenderGroup: true });
    GEvent.event.regist(GEvent.SPACE_STOP, this.onSpaceStop, this);
    this.sort();
    App.timer.doFrameLoop(LIFT_FRAMES, this.sort, this);
    App.timer.doFrameLoop(SORT_FRAMES, this.sortNormal, this);
  }

  sort(): void {
    if (this.spaceStop) this.shade ??= this.mAvatarLayer.getChildByLabel('shade');
    this.sortQueue();
  }

  /** Lifts the own player (-1) and the party members from place `k` on to the top, up to the first that is missing. */
  sortQueue(k = -1): void {
    const layer = this.mAvatarLayer;
    const queue = QueueMgr.ins.getSelfQueue();
    for (let place = k; place < queue.length; place++) {
      const actor = place < 0 ? this.getPlayer() : this.getMonster(queue[place]!.id);
      const target = layer.children.length - 2 - place;
      if (actor?.parent !== layer || target < 0) return;
      const displaced = layer.children[target]!;
      if (displaced === actor) continue;
      // Inserted, not swapped: what is above the shade stays above it, and a skill's effect in front of its victim.
      if (this.shade?.parent === layer || !(displaced instanceof use('SceneMonster')))
        layer.setChildIndex(actor, target);
      else layer.swapChildren(actor, displaced);
    }
  }

  /**
   * Orders the actors and registered figures in sight by depth, the own party on top. They trade places, so that effects
   * keep theirs.
   */
  sortNormal(): void {
    const player = this.getPlayer();
    const held = this.spaceStop || GConst.IS_JUQING || clock.now - this.lastJqpx < STORY_HOLD;
    if (!player || held || clock.now - this.lastSort < SORT_PAUSE) return;
    this.lastSort = clock.now;
    const { children } = this.mAvatarLayer;
    const Actor = use('SceneMonster');
    const inSight = ({ x, y }: Container) => Math.abs(x - player.x) < SORT_REACH && Math.abs(y - player.y) < SORT_REACH;
    const figures = new Set<Container>([...this.mDic.values()].filter((thing) => thing instanceof DragonAction));
    const isSorted = (child: Container) => child instanceof Actor || figures.has(child);
    const actors = children.filter((child) => isSorted(child) && !this.grounded.has(child) && inSight(child));
    const party: (Container | null)[] = [player, ...QueueMgr.ins.getSelfQueue().map(({ id }) => this.getMonster(id))];
    const lift = (actor: Container) => (party.includes(actor) ? party.length - party.indexOf(actor) : 0);
    const sorted = actors.toSorted((a, b) => lift(a) - lift(b) || byDepth(a, b));
    let next = 0;
    arrange(
      this.mAvatarLayer,
      children.map((child) => (child === actors[next] ? sorted[next++]! : child)),
    );
  }

  /** Everything by depth, the own party too, for story scenes. */
  sortByJuqing(): void {
    const gap = clock.now - this.lastJqpx;
    if (gap < SORT_PAUSE) {
      console.log('= > [SceneAssets] 不需要排序 ', gap);
      return;
    }
    this.lastJqpx = clock.now;
    arrange(this.mAvatarLayer, this.mAvatarLayer.children.toSorted(byDepth));
  }

  sortDropItemEvent(): void {
    const drops: Drop[] = this.mItemLayer.children;
    if (drops.length < 2) return;
    console.log('= > [SceneAssets] 掉落物品排序 ', drops.length);
    arrange(
      this.mItemLayer,
      drops.toSorted((a, b) => rank(a) - rank(b) || byDepth(a, b)),
    );
  }

  private onSpaceStop(running: unknown): void {
    this.spaceStop = !!running;
    if (!running) this.shade = null;
  }
}
