/*
 * Opens the ranking window with a shortened board or with an event's prize on it.
 */
import { runEvent } from '#test/kit/events';
import { ask, given, open, type Scene, tap } from '#test/kit/scenes';
import type { RankBoard } from '@/core/player/rankBoards';
import { use } from '@/core/registry';

export default {
  fewEntries: async () => {
    await open('rank', 2);
    const board = await ask<RankBoard>(13410, {});
    // Sends the board's own answer again with only entry 0 left. The window is already open, so it
    // takes this as an update.
    await given('hub.tell', 13410, { ...board, ranklist: { 0: board.ranklist![0] } });
  },
  prize: async () => {
    const { MIWU_ID } = use('huodongRule');
    // The event has to run before the window opens, and its end serves as the undo.
    const end = runEvent(MIWU_ID);
    await open('rank', 1);
    await tap('Rank_Sub/n1/n61');
    return end;
  },
} satisfies Record<string, Scene>;
