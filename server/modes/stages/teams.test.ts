/*
 * Plays a started game through its windows to check that looking at the teams of the stage events
 * leaves the ordinary line-up alone. Both events are first opened once; then a character and a pet
 * from a second team are put into the line-up, and both events are opened again. The stored teams
 * have to follow that change, not overwrite it.
 */
import { expect, test } from 'vitest';
import { pets } from '#server/pets/pets';
import { lineUp } from '#server/roles/lineUp';
import { startGame } from '#test/kit';
import { given, tap } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { teamsOf } from './teams';

const LINE_UP = 'PrepareForBattleWindow/n0';
const EVENTS = [
  ['miwuqundao', 'fogIsland'],
  ['RDomain', 'ruinedDomain'],
] as const;

test('a look at the teams of the events leaves the line-up as it was chosen for the dungeon', async () => {
  const game = await startGame({ content: true });
  const { player } = game;
  const press = async (...paths: string[]) => {
    for (const path of paths) await game.play(() => tap(path));
  };
  const opens = async (name: string) => {
    await game.until(() => game.find(name), `"${name}" opens`);
    await game.advance(900);
  };
  const look = async (key: string) => {
    await game.open(key, 0);
    await press('side/btn_fight');
    await opens('kzzb');
    await press('kzzb/btn_close');
    await opens(key);
  };
  for (const [key, event] of EVENTS) {
    await game.play(() => given('stages.reach', 18, event));
    await look(key);
  }

  const { js, pet, skill } = lineUp(player);
  // Both come from the second team, so the line-up takes members that a stored team already holds.
  // A first team that merely copied the line-up would then share them with the second.
  const { 2: second } = teamsOf(player, 'fogIsland');
  const [character, beast] = [second!.js[1]!, second!.pet[1]!];
  const { name } = LocalConfig.mRole.getRoleById(character)!;
  const { name: kind } = LocalConfig.mPet.getPetConfigById(pets(player)[beast]!.entry)!;
  await game.open('kzzb', { copYtype: 1, canshu: { id: 7, index: 2, tiao: 1 } });
  await press(`${LINE_UP}/btn_12`, `SelectCharacterTc/n0/n4/"${name}"`, 'SelectCharacterTc/n0/n7');
  await press(`${LINE_UP}/btn_22`, `SelectPetTc/n0/n4/"${kind}"`, 'SelectPetTc/n0/n7', `${LINE_UP}/btn_close`);
  await opens('dungeons');

  const chosen = { js: { ...js, 2: character }, pet: { ...pet, 2: beast }, skill };
  for (const [key, event] of EVENTS) {
    await look(key);
    expect(lineUp(player)).toEqual(chosen);
    const teams = teamsOf(player, event);
    expect(teams[1]).toMatchObject(chosen);
    const members = Object.values(teams).flatMap((team) => [team.js, team.pet].flatMap(Object.values));
    // A set drops repeats, so the sizes agree only if no id stands in two places, within a team or
    // across teams.
    expect(new Set(members).size).toBe(members.length);
  }
  expect(game.errors).toEqual([]);
  await game.stop();
}, 120_000);
