/*
 * Answers with a player's own list of titles and sells titles from it.
 */
import { on, perPlayer } from '#server/api';
import { pay, refuse } from '#server/kit';
import { Cmd } from '@/core/net/messages';
import type { Title } from '../../src/titles/titleMessages';

export const titlesOf = perPlayer((): Title[] => [
  { id: 1, kind: 0, name: '冒险新人', owned: 1 },
  { id: 2, kind: 0, name: '洞窟常客', owned: 0 },
  { id: 3, kind: 1, name: '屠龙者', owned: 0 },
]);

on(Cmd.reqTitles, ({ player }) => ({ list: titlesOf(player) }));

// What is not known or not affordable is refused with a toast.
on(Cmd.reqBuy, ({ player }, { id }) => {
  // An owned title counts as not found, so it can't be bought twice. Payment comes before the
  // mark, so a refused payment leaves the title unowned.
  const title = titlesOf(player).find((one) => one.id === id && !one.owned) ?? refuse('请求无效');
  pay(player, '210001;500');
  title.owned = 1;
  player.push(Cmd.reqTitles, { list: titlesOf(player) });
});
