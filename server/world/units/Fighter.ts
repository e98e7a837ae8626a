import { goodsRow } from '#server/bag/goods';
import { protectedBy, roleAttributes } from '#server/roles/attributes';
import { heroOf, skins } from '#server/roles/roles';
import { GameIds } from '@/core/const/GameIds';
import { Cmd } from '@/core/net/messages';
import { LifeState } from '@/scene/records/LifeState';
import { row } from '../../kit';
import type { Player } from '../../Player';
import { rows } from '../../tables';
import type { Run } from '../Run';
import { type Strength, Unit } from './Unit';

export const LEADER = 1;
/** Cells a second. */
export const WALK_SPEED = 26;

const ENERGY = { leader: { start: 100, most: 200 }, follower: { start: 40, most: 100 } };
/** How time stops name the characters of the line-up's slots. */
const ACTOR_CODES: Readonly<Record<number, string>> = { 1: '2', 2: '3', 3: '11' };

/** Body and weapon of a character in the skin that it wears. */
export function lookOf(player: Player, js_id: number): { clothtid: number; swordid: number } {
  const role = row('mRole.parseRole', js_id);
  const { info } = skins(player);
  const skin = rows('mSkin.parseData').find(({ id, yxID }) => yxID === role.roleid && info[Number(id)]?.wear);
  // The collection manual can give the hero's weapon another look.
  const look = js_id === heroOf(player) && goodsRow(Number(player.detail.swordid_f))?.style;
  return { clothtid: Number(skin?.pfdh || role.lgid2), swordid: Number(look || skin?.pfwq || role.lgid3) };
}

/** What a character fights with in that slot. */
export function strengthIn(run: Run, js_id: number, slot: number): Strength {
  const { player, floorTeam: team } = run;
  const own = roleAttributes(player, js_id, team?.equipment, team ?? undefined);
  return slot === LEADER ? protectedBy(player, Object.values(run.lineUp.pet), own) : own;
}

/** A character of the party. Only the leader is attacked; it has the player's id. */
export class Fighter extends Unit {
  readonly maxEnergy: number;
  energy: number;

  constructor(
    run: Run,
    readonly js_id: number,
    /** Its slot in the line-up. */
    readonly slot: number,
  ) {
    const { player } = run;
    super(run, slot === LEADER ? player.id : player.server.nextId(), strengthIn(run, js_id, slot));
    const { start, most } = slot === LEADER ? ENERGY.leader : ENERGY.follower;
    this.maxEnergy = most;
    this.energy = start;
  }

  get actorCode(): string {
    return ACTOR_CODES[this.slot]!;
  }

  /** What the scene entry and the appear message have in common. */
  get record() {
    const { x, y, hp, maxhp, js_id, run } = this;
    return {
      ...{ x, y, hp, maxhp, js_id, js_pos: this.slot, mp: this.energy, maxmp: this.maxEnergy },
      ...{ speed: run.party.speed, state: this.isAlive ? LifeState.ALIVE : LifeState.DEAD },
      ...lookOf(run.player, js_id),
    };
  }

  appear(): void {
    if (this.slot === LEADER) return;
    const { id, run, js_id, strength } = this;
    const { name } = row('mRole.parseRole', js_id);
    const kind = { type: GameIds.AVATAR_TYPE_PLAYER, owner_id: run.player.id };
    run.send(Cmd[1501], { id, dir: 2, name, level: strength.level, ...kind, ...this.record });
  }

  /** For the leader, whose scene entry may be long ago. */
  sendLook(): void {
    this.run.send(Cmd[1513], { id: this.id, ...lookOf(this.run.player, this.js_id) });
  }

  gainEnergy(amount: number): void {
    this.energy = Math.min(this.maxEnergy, this.energy + amount);
  }

  /** Only for the leader: the client would draw an enemy's bar over any other character, and nobody hits those. */
  override sendBars(): void {
    if (this.slot === LEADER) super.sendBars();
  }

  protected override energies() {
    const [first, second] = [this.run.party.at(2), this.run.party.at(3)];
    return {
      ...{ mp: this.energy, maxmp: this.maxEnergy },
      ...{ zhiyuan_mp_2: first?.energy ?? 0, zhiyuan_maxmp_2: first?.maxEnergy ?? 0 },
      ...{ zhiyuan_mp_3: second?.energy ?? 0, zhiyuan_maxmp_3: second?.maxEnergy ?? 0 },
    };
  }
}
