import type { Container } from 'pixi.js';
import type { Player } from '#server/Player';
import { parseFrame } from '@/core/net/codec';
import { clock } from '@/engine/clock';
import { stage } from '@/engine/stage';
import { UIButton, UIList, UIObject } from '@/engine/ui';
import { pass } from '../kit/scenes';
import { inView, texts } from '../kit/screen';
import { DUNGEON_DOOR, giveUp, isAtHub, isInPlay } from './moves';

const BROKEN_VALUE = /undefined|NaN|\[object|\bnull\b/;
const WAY_OUT = /close|back|cancel|quit|exit/i;
/** Requests that keep the session and the scene going: no server refuses them. */
const isVital = (cmd: number): boolean => (cmd >= 1300 && cmd < 1700) || [12317, 12328, 12394, 2520].includes(cmd);
const Share = { late: 0.03, refused: 0.04, anywhere: 0.15 };
const LATEST = 2500;

interface Spot {
  name: string;
  x: number;
  y: number;
}

const isWithin = (inner: Container | null, outer: Container): boolean =>
  !!inner && (inner === outer || isWithin(inner.parent, outer));

function pathOf(object: Container | null): string {
  return object?.parent ? `${pathOf(object.parent)}/${object.label ?? ''}`.replace(/\/+/g, '/') : '';
}

/** The buttons and list rows that a finger can reach. */
function spots(): Spot[] {
  return [...inView(stage.root)].flatMap((object) => {
    if (!(object instanceof UIObject && (object instanceof UIButton || object.parentUI instanceof UIList))) return [];
    const { x, y } = object.toGlobal({ x: object.width / 2, y: object.height / 2 });
    return isWithin(stage.hitTest(x, y), object) ? [{ name: pathOf(object), x, y }] : [];
  });
}

/** Taps at random, quickly and slowly, while the server is late with some answers and refuses others. */
export class RestlessFinger {
  /** The latest taps, for the report of a fault. */
  readonly trail: string[] = [];

  constructor(private readonly chance: () => number) {}

  /** Returns the function that makes the line sound again. */
  troubleLine({ session }: Player): () => void {
    const line = session as unknown as { request(payload: string): void };
    const request = line.request.bind(line);
    let held: string[] | null = null;
    const release = () => {
      const waiting = held ?? [];
      held = null;
      for (const payload of waiting) request(payload);
    };
    line.request = (payload) => {
      if (!held && this.chance() < Share.late) {
        held = [];
        clock.once(LATEST * this.chance(), release);
      }
      const cmd = Number(parseFrame(payload)?.cmdid);
      if (this.chance() < Share.refused && !isVital(cmd)) {
        this.note(`refused ${cmd}`);
        session!.push(1930, { type: 10, msg: '请求无效' });
      } else if (held) held.push(payload);
      else request(payload);
    };
    return () => {
      line.request = request;
      release();
    };
  }

  /** Throws when a broken value shows afterwards. */
  async tapAny(among: (spot: Spot) => boolean = () => true): Promise<string> {
    const all = spots().filter(among);
    const anywhere = { name: 'anywhere', x: this.chance() * stage.stageWidth, y: this.chance() * stage.stageHeight };
    const spot = this.chance() < Share.anywhere ? anywhere : (all[Math.floor(this.chance() * all.length)] ?? anywhere);
    this.note(`${spot.name} (${Math.round(spot.x)}, ${Math.round(spot.y)})`);
    stage.touch('begin', 1, spot.x, spot.y);
    await pass(33);
    stage.touch('end', 1, spot.x, spot.y);
    await pass(33 + 600 * this.chance() ** 3);
    const broken = texts().find((text) => BROKEN_VALUE.test(text));
    if (broken) throw new Error(`The screen shows "${broken}"`);
    return spot.name;
  }

  /** By crosses and back buttons where there are any, else by trying what has not been tried yet. */
  async findHub(): Promise<void> {
    const tried = new Set<string>();
    const isNew = ({ name }: Spot) => !tried.has(name);
    for (let tries = 0; !isAtHub(); tries++) {
      if (tries > 400) throw new Error(`"${DUNGEON_DOOR}" can't be reached again; in view: ${texts().join(' | ')}`);
      const isWayOut = ({ name }: Spot) => WAY_OUT.test(name.split('/').at(-1)!);
      if (isInPlay()) await giveUp().catch(() => {});
      else if (tries % 3 < 2 && spots().some(isWayOut)) await this.tapAny(isWayOut);
      else {
        if (!spots().some(isNew)) tried.clear();
        tried.add(await this.tapAny(isNew));
      }
      await pass(500);
    }
  }

  private note(step: string): void {
    this.trail.push(step);
    if (this.trail.length > 14) this.trail.shift();
  }
}
