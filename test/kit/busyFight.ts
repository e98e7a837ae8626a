/*
 * Generates the message load of a crowded fight without any server state. `begin` brings the
 * actors and the first drops, each `frame` call moves the fight on by one frame, and `end` removes
 * the actors. Everything follows from two counters, so two fights of the same size send the same
 * messages.
 */
import { SCENES } from '#content/maps/scenes';
import { FX } from '#content/tables/kit/fx';
import { MONSTERS } from '#content/tables/kit/monsters';
import { GameIds } from '@/core/const/GameIds';

export type Message = [cmd: number, data: object];

export const FIGHTER = MONSTERS[0]!;
const [LEFT, TOP] = SCENES[1001].start;
const FIRST_ID = 1000;
const LIFE = 100_000;
const POTION = 200002;
const DROPS = 30;
/** For 60 actors: hits and new effects in each frame. The effects last 20 frames. */
const HITS = 200 / 30;
const EFFECT_TIME = 660;

/** What a server would send for a crowded fight, frame by frame: attacks, hits, bars, effects and drops. */
export class BusyFight {
  private frames = 0;
  /**
   * Runs on across frames, so that fractions of a hit aren't lost.
   */
  private hits = 0;

  constructor(private readonly actors: number) {}

  begin(): Message[] {
    const { id: baseid, clothtid } = FIGHTER;
    const record = { type: GameIds.AVATAR_TYPE_MONSTER, baseid, clothtid, name: 'm', hp: LIFE, maxhp: LIFE, state: 0 };
    const actors = Array.from({ length: this.actors }, (_, i): Message => [1501, { ...record, ...this.actor(i) }]);
    return [...actors, [1680, { r: 1 }], ...Array.from({ length: DROPS }, (_, i) => this.drop(i, 1))];
  }

  end(): Message[] {
    return Array.from({ length: this.actors }, (_, i): Message => [1502, { id: FIRST_ID + i }]);
  }

  frame(): Message[] {
    const frame = this.frames++;
    const messages: Message[] = [];
    // Catches up with the total due so far. With 60 actors that is 6.67, 13.33 and 20 after three
    // frames, which gives 7, 7 and 6 hits.
    for (; this.hits < (this.frames * HITS * this.actors) / 60; this.hits++) {
      const attacker = this.actor(this.hits);
      // With 60 actors this is never the attacker: the two numbers differ by 6n + 1, which 60
      // can't divide.
      const { id } = this.actor(this.hits * 7 + 1);
      // Between 100 and 9099, and always taken from full life, so nobody dies however long the
      // fight lasts.
      const value = 100 + (this.hits % 9000);
      const life = { maxhp: LIFE, curhp: LIFE - value };
      if (this.hits % 4 === 0) messages.push([1601, { ...attacker, skillid: 0, dir: 2, is_crit: 0 }]);
      messages.push([1621, { id, targetid: attacker.id, value, ...life, flag: 0, skillid: 0, gank: 0, extra: 0 }]);
    }
    const t = [this.actor(frame)];
    messages.push([
      1647,
      { effectid: FX.hit(1), layer: frame % 3, time: EFFECT_TIME, type: 1, uid: frame, attacker: 0, t },
    ]);
    // Once a second the oldest drop is picked up and another falls.
    if (frame % 30 === 29) messages.push(this.drop((frame - 29) / 30, 2), this.drop((frame - 29) / 30 + DROPS, 1));
    return messages;
  }

  /**
   * Wraps any number onto an actor, in rows of 12. Number 13 stands in the second column of the
   * second row; from the sixth row on, actors share the places of the first five.
   */
  private actor(n: number): { id: number; x: number; y: number } {
    const i = n % this.actors;
    return { id: FIRST_ID + i, x: LEFT - 40 + (i % 12) * 11, y: TOP - 20 + (Math.floor(i / 12) % 5) * 12 };
  }

  /**
   * The same number gives the same id and place, so a drop sent with 1 can be taken away with 2.
   * Frame 29 removes drop 0 and adds drop 30, which keeps 30 lying.
   */
  private drop(n: number, isShow: number): Message {
    const { x, y } = this.actor(n);
    return [
      1515,
      { id: n + 1, goodsid: POTION, num: 1, x, y, make_x: x - 3, make_y: y, quality: 3, isShow, is_drop: 1 },
    ];
  }
}
