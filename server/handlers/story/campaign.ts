import { BURNING_VILLAGE } from '#content/tables/kit/campaign';
import { on, perPlayer } from '#server/api';
import { count, refuse, row } from '#server/kit';
import type { Player } from '#server/Player';
import { rows } from '#server/tables';
import { extendRuns } from '#server/world/Mode';
import { Campaign, campaignState } from '#server/world/modes/Campaign';
import { Chapter } from '#server/world/modes/Chapter';
import { DUNGEON, STAGES } from '#server/world/modes/dungeon';
import { activeRun, checkEntry, runOf, startRun } from '#server/world/runs';
import type { PlotLineRow } from '@/config/tables/copyRows';
import { Cmd } from '@/core/net/messages';
import { campaignProgress } from './story';

/** The chapters of the campaign, and the plots of the dungeon. */

function chapterOf(player: Player): Chapter | null {
  const mode = runOf(player)?.mode;
  return mode instanceof Chapter ? mode : null;
}

function campaignOf(player: Player): Campaign | null {
  const chapter = chapterOf(player);
  return chapter instanceof Campaign ? chapter : null;
}

/** Refuses the request unless a living party is on the map of such a chapter. */
const active = <C>(player: Player, find: (player: Player) => C | null): C =>
  (activeRun(player) && find(player)) ?? refuse('请求无效');

on(Cmd[12391], ({ player }, { id }) => {
  const chapter = row('mZhanYi.parse_zhanyi', id);
  checkEntry(player);
  if (chapter.id !== BURNING_VILLAGE.chapter || campaignState(player).isWon) refuse('当前战役已通关');
  if (Number(player.detail.level) < chapter.open) refuse('等级不足');
  // Clear the flag of the scripted tutorial: a client that has it refuses the campaign's plots.
  if (player.detail.new_xinshou) player.set({ new_xinshou: 0 });
  player.push(Cmd[12391], { id: chapter.id });
  startRun(player, new Campaign(player, chapter, () => player.push(Cmd.req12390, campaignProgress(player))));
});

on(Cmd[12393], ({ player }, { id, arg2 }) => active(player, chapterOf).useEvent(id, Number(arg2 ?? 0)));
on(Cmd[12394], ({ player }, { bl, x, y }) => ({ mon_id: chapterOf(player)?.moveNpc(bl, { x, y }) ?? 0, x, y }));
on(Cmd.req12395, ({ player }, { bl }) => chapterOf(player)?.removeNpc(bl));
on(Cmd.req12397, ({ player }, { bl }) => chapterOf(player)?.showNpc(bl));
on(Cmd.req12399, ({ player }, { mon_uid }) => chapterOf(player)?.approach(mon_uid));

on(Cmd[12396], ({ player }, { id }) => {
  const reached = count(id);
  chapterOf(player)?.rowPlayed(reached);
  if (reached > Number(player.detail.zhanyi_juben2_id)) player.set({ zhanyi_juben2_id: reached });
});

on(Cmd.reqZXGInfl, ({ player }) => {
  campaignOf(player)?.sendCounters();
  campaignOf(player)?.sendSkills();
});
on(Cmd.reqZTJN, ({ player }, { id }) => active(player, campaignOf).takeSkill(id));

/** A line's id is a hundred times its plot's id, plus its number. */
const LINES_A_PLOT = 100;
const SKIPPED = 0;

type Line = Partial<PlotLineRow>;

/** The mid-game account has seen every plot of the dungeon. */
export const dungeonPlots = perPlayer(({ isMidGame }) => ({
  seen: new Set(isMidGame ? rows('mCopy.parsePlot').map(({ id }) => id) : []),
  /** The plot that the client was told to play; 0 for none. */
  due: 0,
  /** Lines whose reward has been paid. */
  paid: new Set<number>(),
}));

// Each chapter's plot plays on the way into its first stage, until the client has reported it.
extendRuns({
  started({ player, mode }) {
    const plots = dungeonPlots(player);
    const chapter = (mode.stage - 1) / STAGES + 1;
    const isDue = mode.code === DUNGEON && rows('mCopy.parsePlot').some(({ id }) => id === chapter);
    plots.due = isDue && !plots.seen.has(chapter) ? chapter : 0;
  },
  shown({ player }) {
    const { due } = dungeonPlots(player);
    if (due) player.push(Cmd[12330], { id: due });
  },
});

/** The line and those that follow. Of a choice the first answer counts, as for players who wait. */
function restOf(line: Line, before: readonly Line[] = []): readonly Line[] {
  const next = line.talk ? String(line.talk).split('|')[0]!.split(';')[1] : line.next;
  const lines = [...before, line];
  const following = rows('mCopy.parsePlot2').find(({ id }) => id === Number(next));
  return following && !lines.includes(following) ? restOf(following, lines) : lines;
}

function payLine(player: Player, { id = 0, reward }: Line): void {
  const { paid } = dungeonPlots(player);
  if (!reward || paid.has(id)) return;
  paid.add(id);
  player.gain(String(reward));
}

on(Cmd[12322], ({ player }, { id, end }) => {
  const plots = dungeonPlots(player);
  const line = row('mCopy.parsePlot2', id);
  if (Math.floor(line.id / LINES_A_PLOT) !== plots.due) return { id };
  if (end === undefined) {
    payLine(player, line);
    return { id };
  }
  // Skipping pays the rewards of the remaining lines, too.
  if (end === SKIPPED) for (const one of restOf(line)) payLine(player, one);
  plots.seen.add(plots.due);
  plots.due = 0;
  return { id };
});
