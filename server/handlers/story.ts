import { playerRequests } from '@/core/player/playerRequests';
import { on, perPlayer } from '../api';

/** Chapters of the campaign, with what is done in each. */
export const campaign = perPlayer(({ detail }) => {
  const chapters = Array.from({ length: Number(detail.chapter) }, (_, i) => i + 1);
  const isDone = (chapter: number) => (chapter < Number(detail.chapter) ? 1 : 0);
  return Object.fromEntries(chapters.map((id) => [id, { boss: isDone(id), baoxiang: isDone(id) * 3, shijian: 2 }]));
});

on(12390, ({ player }) => campaign(player));
on(12398, () => ({ zhixian: {}, juqing: {}, monster: {} }));
on(playerRequests.reqZhixianJiangli[0], () => ({ data: {} }));
/** What the server's scripts answer, by their ids: the buffs that last for days. */
const SCRIPTS: Readonly<Record<number, object>> = { 3170: { bl_tili: 1, bl_exp: 1, bl_drop: '1', bl_attack: 0 } };
on(playerRequests.reqScript[0], (_, { id }: { id: number }) => ({ id, data: SCRIPTS[id] ?? {} }));

on(12367, ({ player }, { zjid }) => {
  const current = Number(player.detail.chapter);
  const passed = Array.from({ length: current - 1 }, (_, i) => [i + 1, 1]);
  const chapter = { zj_id: Number(zjid) || current, zj_lq_type: 0, list: {} };
  return { zjid, zhangjieInfo: chapter, state: Object.fromEntries(passed) };
});
