import { Point } from 'pixi.js';
import type { Info_Scene_Port } from '../service/ports';

/** A port on a route between scenes. */
export class Sign {
  readonly id: number;
  /** The port and the scene where one arrives. */
  readonly nextId: number;
  readonly nextScene: number;
  readonly pos: Point;

  /** @param p the sign before it; null for a port of the start scene */
  constructor(
    readonly scene: number,
    port: Info_Scene_Port,
    readonly p: Sign | null,
  ) {
    this.id = port.id;
    this.nextId = port.toPortid;
    this.nextScene = port.toSceneid;
    this.pos = new Point(port.x, port.y);
  }

  get data(): { id: number; x: number; y: number } {
    return { id: this.id, x: this.pos.x, y: this.pos.y };
  }

  get first(): Sign {
    return this.p?.first ?? this;
  }
}
