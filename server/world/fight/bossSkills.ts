import { BOSS_SKILL_ELEMENTS, FX } from '#content/tables/kit/fx';
import { Cmd } from '@/core/net/messages';
import { randomInt } from '@/engine/random';
import type { Run } from '../Run';
import { Buff } from '../units/buffs';
import type { Monster } from '../units/Monster';
import { applyHit, rollHit } from './damage';
import { Cue, cue, Layer, playMagic, showEffect } from './effects';

/** Milliseconds of the warning, and how long before the hit the bolt leaves and the barrage begins. */
export const BOSS_CAST = 2000;
const BOLT_LEAD = 600;
const BARRAGE_LEAD = 400;
const POWER = 2.5;
const SHAKE_LEVEL = 2;
const AFTERMATH = 3000;

type BossSkill = readonly [id: number, buff: number, onBoss?: true];

/** Rows of the monsters' skill table, with the buff that each leaves on the leader or on the boss itself. */
const SKILLS: readonly BossSkill[] = [
  [9001, Buff.brokenArmour],
  [9002, Buff.burn],
  [9004, Buff.frost],
  [9005, Buff.curse],
  [9006, Buff.paralysis],
  [9007, Buff.fear],
  [9008, Buff.frenzy, true],
  [9009, Buff.paralysis],
  [9010, Buff.gaze],
];

/** Those that go with every element. */
const PLAIN = [9001, 9008];

/** Skills that only certain bosses have. */
const OWN_SKILLS: readonly BossSkill[] = [
  [9011, Buff.brokenArmour],
  [9012, Buff.frost],
  [9013, Buff.curse],
  [9014, Buff.brokenArmour],
  [9015, Buff.frenzy, true],
  [9016, Buff.fear],
  [9017, Buff.paralysis],
  [9018, Buff.burn],
  [9019, Buff.curse],
  [9020, Buff.burn],
  [9021, Buff.paralysis],
  [9022, Buff.might, true],
];

/** Announces a skill, and lands it on the leader unless the boss dies first. */
export function castBossSkill(run: Run, boss: Monster): void {
  const fight = run.fight!;
  const { leader } = run.party;
  const { skills } = boss.plan;
  const suits = (id: number) => PLAIN.includes(id) || BOSS_SKILL_ELEMENTS[id] === boss.strength.element;
  const known = skills ? OWN_SKILLS.filter(([id]) => skills.includes(id)) : SKILLS.filter(([id]) => suits(id));
  const [skill, buff, onBoss] = known[randomInt(0, known.length - 1)]!;
  const element = BOSS_SKILL_ELEMENTS[skill]!;
  run.send(Cmd[1414], { skill });
  showEffect(run, FX.warning, Layer.under, boss, [leader], BOSS_CAST);
  fight.after(BOSS_CAST - BOLT_LEAD, boss, () => {
    run.send(Cmd[1630], { id: boss.id, skillid: skill, x: boss.x, y: boss.y, list: [[leader.id, leader.x, leader.y]] });
  });
  fight.after(BOSS_CAST - BARRAGE_LEAD, boss, () => showEffect(run, FX.barrage(element), Layer.ground, boss, [leader]));
  fight.after(BOSS_CAST, boss, () => {
    showEffect(run, FX.shock, Layer.under, boss, [leader]);
    playMagic(run, element);
    cue(run, Cue.shake, SHAKE_LEVEL);
    (onBoss ? boss : leader).addBuff(buff, AFTERMATH);
    applyHit(run, boss, leader, rollHit(boss, leader, POWER, true), skill);
  });
}
