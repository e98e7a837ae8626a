/*
 * Keeps the levels of a player's passive skills and handles the activation and raising of battle
 * skills. Both kinds work alike: find the table row of the next step, check the conditions, pay,
 * write the new level into the player's record in place, then push that record and announce the
 * deed. The passive levels also feed the attribute bonus registered here.
 */
import { on, perPlayer } from '#server/api';
import { announce } from '#server/deeds';
import { pay, refuse, row } from '#server/kit';
import { addBonus, listedBonus } from '#server/roles/attributes';
import { battleSkills, lineUpRecord } from '#server/roles/lineUp';
import { rows } from '#server/tables';
import type { BattleSkillRow } from '@/battle/skills/skillRows';
import { Cmd } from '@/core/net/messages';

const PASSIVE = 'SkillManager.parseSkillNew';
const PACTS = [1, 2, 3];
/**
 * Starting levels by line for a player in mid-game; lines not named here start at 0.
 */
const MID_GAME_LEVELS: Readonly<Record<number, number>> = { 1: 3, 2: 2, 3: 2, 4: 2, 5: 1 };
/** `type` of 12355. */
const Cause = { asked: 1, activated: 2, raised: 3 } as const;

/** Levels of the passive skills by line; 0 is not activated. */
export const passiveSkills = perPlayer(
  ({ isMidGame }): Record<number, number> =>
    Object.fromEntries(rows(PASSIVE).map(({ type }) => [type, isMidGame ? (MID_GAME_LEVELS[type!] ?? 0) : 0])),
);

addBonus((player) => {
  const levels = passiveSkills(player);
  // Only the row of the present level counts. A line at level 3 adds the bonus of row 3, not those
  // of rows 1 and 2 as well.
  const reached = rows(PASSIVE).filter(({ type, level }) => levels[type!] === level);
  return listedBonus(reached.map(({ bonus }) => bonus).join('|'));
});

on(Cmd.reqBeidongSkill, ({ player }) => passiveSkills(player));

on(Cmd.reqBeidongSkillSj, ({ player }, sent) => {
  const levels = passiveSkills(player);
  const line = row(PASSIVE, sent.type, 'type').type!;
  const next =
    rows(PASSIVE).find(({ type, level }) => type === line && level === levels[line]! + 1) ?? refuse('请求无效');
  // Every condition of the sample table is a player level.
  const playerLevel = Number(next.activation?.split(';')[1]);
  // All three pacts must have reached `activation2`: levels 3, 2, 2 meet a need of 2, but 3, 1, 2
  // do not. A row without `activation` gives NaN, which no level is below, so it sets no level
  // condition.
  if (player.detail.level < playerLevel || PACTS.some((pact) => levels[pact]! < next.activation2!)) refuse('条件不足');
  pay(player, next.need!);
  levels[line] = next.level!;
  player.push(Cmd.reqBeidongSkill, levels);
  announce(player, 'skillRaised', {});
  announce(player, 'grown', {});
});

on(Cmd.req12355, ({ player }) => ({ type: Cause.asked, list: battleSkills(player) }));

// In the sample table a skill's number is also its id.
on(Cmd.req12356, ({ player }, sent) => {
  const { id, level, need } = row('SkillManager.parseSkill', sent.id);
  const list = battleSkills(player);
  // Anything but 0 is refused: a skill already activated, and also an id that the list does not
  // have.
  if (list[id!] !== 0 || !need) refuse('请求无效');
  if (player.detail.level < level!) refuse('条件不足');
  pay(player, String(need));
  list[id!] = 1;
  player.push(Cmd.req12355, { type: Cause.activated, list });
  announce(player, 'skillRaised', {});
});

on(Cmd.req12357, ({ player }, sent) => {
  const skill = row('SkillManager.parseSkill', sent.id);
  const list = battleSkills(player);
  const next = list[skill.id!]! + 1;
  // The cost stands in the column of the level to be reached, so going from 1 to 2 reads
  // `upgrade2`. A missing column means that there is no further level.
  pay(player, String(skill[`upgrade${next}` as keyof BattleSkillRow] ?? refuse('请求无效')));
  list[skill.id!] = next;
  player.push(Cmd.req12355, { type: Cause.raised, list });
  announce(player, 'skillRaised', {});
  // The line-up record carries the levels of its skills.
  player.push(Cmd.req1940, lineUpRecord(player));
});
