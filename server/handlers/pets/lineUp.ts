import { on } from '#server/api';
import { lineUp, lineUpRecord, readLineUp, storeLineUp } from '#server/roles/lineUp';
import { runOf } from '#server/world/runs';
import { lookOf } from '#server/world/units/Fighter';
import { Cmd } from '@/core/net/messages';

const BOARD_MODES = 9;
/** `success` of 1941; the line-up window starts its mode on `entering`. */
const Saved = { no: 0, stored: 1, entering: 2 } as const;

const selector = (playing: unknown): number => (Number(playing) === BOARD_MODES ? BOARD_MODES : 0);

// On a floor with a party of its own, that party: the skill bar asks for it with this message.
on(Cmd.req1940, ({ player }, { playing }) => {
  const number = selector(playing);
  return lineUpRecord(player, number, runOf(player)?.floorTeam ?? lineUp(player, number));
});

on(Cmd[1941], ({ player }, sent) => {
  const next = readLineUp(player, sent);
  if (!next) return { success: Saved.no };
  const playing = selector(sent.playing);
  const leader = lineUp(player).js[1];
  storeLineUp(player, next, playing);
  const js_id = lineUp(player).js[1]!;
  if (js_id !== leader && !runOf(player)) player.push(Cmd[1513], { id: player.id, js_id, ...lookOf(player, js_id) });
  player.push(Cmd[1941], { success: Number(sent.isOnlyUpdate) === 1 ? Saved.entering : Saved.stored });
  player.push(Cmd.req1940, lineUpRecord(player, playing));
  return undefined;
});
