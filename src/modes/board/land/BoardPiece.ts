import { LocalConfig } from '@/config/archive/LocalConfig';
import { use } from '@/core/registry';
import { Tween } from '@/engine/Tween';
import type { UIObject } from '@/engine/ui';
import { type Figure, loopAction, releaseFigure, takeFigure } from '../../shared/figures';
import type { MapNode } from '../data/nodeGraph';
import type { BoardLand } from './BoardLand';

/** From a node's corner to where a figure stands. */
const MIDDLE = 32;
const STEP_TIME = 200;
/** A node that lies less than this to one side doesn't turn the figure. */
const DEAD_ZONE = 15;
/** Above the figure, but never under the bar at the screen's upper edge. */
const HEALTH = { x: -70, y: -250, top: 118 } as const;

const placeOf = ({ x, y }: MapNode) => ({ x: x + MIDDLE, y: y + MIDDLE });

/** The main character on the board, with its health above it. The camera goes along. */
export class BoardPiece {
  isWalking = false;
  private figure: Figure | null = null;

  constructor(
    private readonly land: BoardLand,
    private readonly health: UIObject,
  ) {}

  get isPlaced(): boolean {
    return this.figure !== null;
  }

  show(role: number): void {
    if (this.figure) return;
    const { map } = this.land;
    this.figure = takeFigure(map);
    map.addChild(this.health);
    this.health.visible = true;
    const { figure } = this;
    if (!figure) return;
    figure.setShadow(true);
    const style = use('RoleSkin').getStyleID(role) || LocalConfig.mRole.getRoleById(role)?.lgid2;
    figure.setDStyle(style ?? role, () => this.isWalking || this.rest());
  }

  place(node: MapNode): void {
    this.figure?.position.copyFrom(placeOf(node));
    this.follow();
  }

  /** Puts its health above it and the camera on it: with each step, and when the screen changes its shape. */
  follow(): void {
    const { figure, health, land } = this;
    if (!figure) return;
    health.setXY(figure.x + HEALTH.x, Math.max(HEALTH.top, figure.y + HEALTH.y));
    land.lookAt(figure);
  }

  /** Walks a way node by node. */
  walk(from: MapNode, path: readonly MapNode[], arrived: () => void): void {
    const { figure } = this;
    if (!figure || !path.length) {
      arrived();
      return;
    }
    this.isWalking = true;
    loopAction(figure, 'walk');
    const tween = Tween.get(figure, { override: true, onChange: this.follow, owner: this });
    let last = from;
    for (const node of path) {
      const side = node.x - last.x;
      tween
        .call(() => figure.flashFace(side > DEAD_ZONE ? 1 : side < -DEAD_ZONE ? -1 : 0))
        .to(placeOf(node), STEP_TIME);
      last = node;
    }
    tween.call(() => {
      this.isWalking = false;
      this.rest();
      arrived();
    });
  }

  fall(): void {
    this.figure?.anctionPlay('dead', 1, 1);
  }

  /** Ends a walk where it is. */
  halt(): void {
    if (this.figure) Tween.removeTweens(this.figure);
    this.isWalking = false;
  }

  release(): void {
    this.halt();
    releaseFigure(this.figure);
    this.figure = null;
  }

  private rest(): void {
    loopAction(this.figure, 'idle');
  }
}
