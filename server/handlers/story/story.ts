import { on } from '#server/api';
import type { Player } from '#server/Player';
import { villageProgress } from '#server/world/modes/Campaign';
import { type AnswerOf, Cmd } from '@/core/net/messages';

/** Message 12390: the chapters of the campaign, with what is done in each. The first one is the tutorial. */
export const campaignProgress = (player: Player) => ({
  1: { boss: Number(player.detail.zhanyi_win_1), baoxiang: 0, shijian: 0 },
  2: villageProgress(player),
});

on(Cmd.req12390, ({ player }) => campaignProgress(player));
/** What the server's scripts answer, by their ids: the buffs that last for days. */
const SCRIPTS: Readonly<Record<number, AnswerOf<2409>['data']>> = {
  3170: { bl_tili: 1, bl_exp: 1, bl_drop: '1', bl_attack: 0 },
};
on(Cmd.reqScript, (_, { id }) => ({ id, data: SCRIPTS[id] ?? {} }));
