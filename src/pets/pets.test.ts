/*
 * Tests the pet service in two ways: against a running game shared by the file, and on a bare
 * service fed with hand-made messages. The first covers requests and their effect on the
 * container, the second how changes are merged and sorted.
 */
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { startGame, type TestGame } from '#test/kit';
import { GameService } from '@/core/services/GameService';
import { _PetService } from './_PetService';
import { PetChange, type PetRecord } from './petMessages';

let game: TestGame;
beforeAll(async () => {
  game = await startGame({ content: true });
});
afterAll(() => game.stop());

it('summons, marks and decomposes a pet, but none of the line-up', async () => {
  const { pet, bag } = GameService;
  await game.until(() => !pet.notyear_Req1910() && GameService.scene.mySceneInfo, 'the pets are known');
  const before = pet.getContainer()!;
  bag.reqUse(bag.getItemcountByUID(113119), 1, 1, 1);
  await game.advance(100);
  const { uid } = pet.getItemByEntry(119)!;
  pet.req1911(uid);
  // The list mixes the new pet with one that was there before. The new pet is still present
  // afterwards, so the request is refused as a whole.
  pet.req1920([uid, before[0]!.uid]);
  await game.advance(100);
  expect(pet.getContainer()!.at(-1)).toMatchObject({ uid, level: 1, mark: 1 });
  pet.req1920([uid]);
  await game.advance(100);
  expect(pet.getContainer()).toEqual(before);
});

it('applies changes by their kind and sorts by order, then by uid', () => {
  const service = new _PetService();
  const heard = vi.fn();
  service.registCommand(1913, heard, null);
  // Uid and order go in as strings, yet numbers are expected back, and order 10 must sort after
  // order 2.
  const change = (uid: number, order: number, state: number) =>
    service.parseData(1913, 1, { uid: String(uid), order: String(order), state } as unknown as PetRecord);
  change(9, 2, PetChange.REPLACED);
  change(7, 10, PetChange.ADDED);
  change(8, 2, PetChange.ADDED);
  // Uid 7 is already known, so this has no effect: order 1 would have moved it to the front, but
  // it is expected last.
  change(7, 1, PetChange.ADDED);
  change(6, 1, PetChange.DELETED);
  const uids = () => service.petArr!.map(({ uid }) => uid);
  expect([uids(), heard.mock.calls.length]).toEqual([[8, 9, 7], 4]);
  const { 7: _gone, ...left } = service.petBagInfo!;
  // A 1910 answer replaces the whole collection, so the pet left out of it disappears.
  service.parseData(1910, 1, { pets: left });
  expect(uids()).toEqual([8, 9]);
  service.destory();
});
