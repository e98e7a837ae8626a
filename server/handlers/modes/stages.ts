import { STAGE_CURSES, type StageEventName } from '#content/tables/kit/stageEvents';
import { on, onNewDay } from '#server/api';
import { isUnlocked, needEvent } from '#server/calendar';
import { onDeed } from '#server/deeds';
import { count, refuse, renew } from '#server/kit';
import {
  chosenCurses,
  claimChapter,
  claimGift,
  isFightable,
  offeredCurses,
  STARS,
  settingsOf,
  stageProgress,
  stageRow,
  stageState,
} from '#server/modes/stages/progress';
import { followLineUp, moveTeam, saveTeam, teamsOf } from '#server/modes/stages/teams';
import type { Player } from '#server/Player';
import { StageFight } from '#server/world/modes/stages';
import { activeRun, checkEntry, runOf, startRun } from '#server/world/runs';
import { layersOf } from '@/modes/stages/data/layers';
import { Side } from '@/modes/stages/data/rows';

const STAMINA = 210005;
const MULTIPLIERS: readonly number[] = [1, 2, 3, 5];
const Team = { save: 1, up: 2 } as const;

// The fog island, and 200 further the ruined domain.
// biome-ignore format: one event a paragraph
const EVENTS = [
  {
    event: 'fogIsland',
    state: 13200, chapter: 13201, gift: 13202, curses: 13203, choose: 13204,
    teams: 13205, team: 13206, enter: 13207, next: 13208, layer: 13209,
  },
  {
    event: 'ruinedDomain',
    state: 13400, chapter: 13401, gift: 13402, curses: 13403, choose: 13404,
    teams: 13405, team: 13406, enter: 13407, next: 13408, layer: 13409,
  },
] as const;

const curseState = (player: Player, event: StageEventName) => ({
  list: offeredCurses(event),
  mylist: chosenCurses(player, event),
});

/** Refuses more than is on offer. A curse that works on both sides may be chosen once for each. */
function checkCurses(event: StageEventName, chosen: readonly number[]): readonly number[] {
  const offered = offeredCurses(event);
  for (const id of offered) {
    const most = STAGE_CURSES[id - 1]!.side === Side.both ? 2 : 1;
    if (chosen.filter((one) => one === id).length > most) refuse('请求无效');
  }
  return chosen.every((id) => offered.includes(id)) ? chosen : refuse('请求无效');
}

for (const { event, ...ids } of EVENTS) {
  on(ids.state, ({ player }) => {
    needEvent(player, event);
    return stageState(player, event);
  });

  on(ids.chapter, ({ player }, { nandu }) => {
    claimChapter(player, event, nandu);
    renew(player, ids.state, {});
  });

  on(ids.gift, ({ player }, { id, type }) => {
    claimGift(player, event, stageRow(event, id).id, count(type, STARS.length));
    renew(player, ids.state, {});
  });

  on(ids.curses, ({ player }) => curseState(player, event));

  // Another week offers other curses and double fragments; the client keeps what it knows until it hears of them.
  onNewDay((player) => {
    renew(player, ids.curses, {});
    if (isUnlocked(player, event)) renew(player, ids.state, {});
  });

  on(ids.choose, ({ player }, { set }) => {
    try {
      stageProgress(player)[event].curses = checkCurses(event, set);
    } finally {
      // Sent after a refusal too: the client shows its own choice until then.
      renew(player, ids.curses, {});
    }
  });

  on(ids.teams, ({ player }) => teamsOf(player, event));

  on(ids.team, ({ player }, sent) => {
    try {
      // Teams can't change during a run: it reads each layer's team only when it gets there.
      if (runOf(player)) refuse('正在冒险中');
      if (Number(sent.type) === Team.save) saveTeam(player, event, sent);
      else moveTeam(player, event, sent.id, Number(sent.type) === Team.up ? -1 : 1);
    } finally {
      // Also after a refusal: the client waits for it before it sends the next team.
      renew(player, ids.teams, {});
    }
  });

  // Not in a run of the event, which has begun with this line-up and still needs the other teams.
  onDeed('linedUp', (player) => {
    const mode = runOf(player)?.mode;
    if (!(mode instanceof StageFight && mode.event === event)) followLineUp(player, event);
  });

  on(ids.enter, ({ player }, { id, beishu }) => {
    needEvent(player, event);
    checkEntry(player);
    const stage = stageRow(event, id);
    const multiplier = MULTIPLIERS.includes(beishu) ? beishu : refuse('请求无效');
    if (!isFightable(player, event, stage.id)) refuse('未解锁');
    const layers = Array.from({ length: layersOf(stage.nandu) }, (_, i) => i + 1);
    if (layers.some((layer) => !teamsOf(player, event)[layer]?.js[1])) refuse('请至少选择一名主战角色');
    if (!player.spend([[STAMINA, Number(settingsOf(event).tili) * multiplier]])) refuse('体力不足');
    stageProgress(player)[event].select = stage.id;
    startRun(player, new StageFight(player, event, stage.id, multiplier));
    return {};
  });

  on(ids.next, ({ player }) => {
    const run = activeRun(player);
    if (!(run.mode instanceof StageFight) || run.floor.isLast || !run.floor.isBossBeaten) refuse('请求无效');
    run.floor.drops.pickAll();
    run.goTo(run.floor.index + 1);
  });

  on(ids.layer, ({ player }) => {
    const run = runOf(player);
    return run?.mode instanceof StageFight && run.mode.event === event ? run.mode.stateOf(run) : refuse('请求无效');
  });
}
