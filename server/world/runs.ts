import { SCENES } from '#content/maps/scenes';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { PauseType } from '@/modes/pauses';
import { LifeState } from '@/scene/records/LifeState';
import { perPlayer } from '../api';
import { refuse } from '../kit';
import type { Player } from '../Player';
import { lineUp } from '../roles/lineUp';
import type { Session } from '../Session';
import { CITY, fly, place } from '../scene';
import { unpack } from './loot/adventureBag';
import type { Mode } from './Mode';
import { Run, STEP } from './Run';
import { lookOf, WALK_SPEED } from './units/Fighter';

/** A run is lost after this long without a connection. */
const LONGEST_ABSENCE = 2 * 3_600_000;
/** How long a reconnected client may take to enter its map by itself. */
const ENTRY_PATIENCE = 4000;
const [CITY_X, CITY_Y] = SCENES[CITY].start;

interface Stay {
  run: Run | null;
  /** The connection on whose clock the run is stepped. */
  driver: Session | null;
  /** Wall time of the last step. */
  lastSeen: number;
  /** The client has shown that it got the answer to its scene entry. */
  hasArrived: boolean;
  hasExpired: boolean;
  /** It has reconnected on its map, and hasn't been told yet what it missed. */
  isBehind: boolean;
  /** The player has logged in elsewhere; the client that showed the floor until then may still come back. */
  isShownElsewhere: boolean;
}

const stays = perPlayer(
  (): Stay => ({
    ...{ run: null, driver: null, lastSeen: 0 },
    ...{ hasArrived: false, hasExpired: false, isBehind: false, isShownElsewhere: false },
  }),
);

/** The run that a player is in, from the entry until the return to the city. */
export const runOf = (player: Player): Run | null => stays(player).run;

/** The run of a living party on its map; refuses the request without one. */
export function activeRun(player: Player): Run {
  const run = runOf(player);
  return run?.isActive ? run : refuse('请求无效');
}

/** Refuses a second entry. Call it before taking the entry's cost. */
export function checkEntry(player: Player): void {
  if (runOf(player)) refuse('正在冒险中');
  if (!lineUp(player).js[1]) refuse('请求无效');
}

export function startRun(player: Player, mode: Mode): Run {
  checkEntry(player);
  const run = new Run(player, mode);
  Object.assign(stays(player), {
    run,
    lastSeen: clock.wall(),
    hasExpired: false,
    isBehind: false,
    isShownElsewhere: false,
  });
  if (player.session) drive(player.session);
  run.begin();
  return run;
}

/** Gives up a run that still goes on, hands over its loot, and sends the player home. */
export function returnToCity(player: Player): void {
  runOf(player)?.settle();
  closeRun(player);
  fly(player, CITY, CITY_X, CITY_Y);
}

function closeRun(player: Player): void {
  const { run } = stays(player);
  if (!run?.settlement) return;
  stays(player).run = null;
  unpack(player, !!(run.settlement.get || run.settlement.get2));
  const hp = Number(player.detail.maxhp);
  player.set({ hp, shield: 0, dxc_relife: 0, zhiyuan_robot_id_2: 0, zhiyuan_robot_id_3: 0 });
  Object.assign(place(player), { mapid: CITY, x: CITY_X, y: CITY_Y });
  run.mode.closed?.(run);
}

/** The world stands still while the player is away: the timer ends with the connection, and waits for a hidden page. */
function drive(session: Session): void {
  const stay = stays(session.player);
  if (stay.driver === session) return;
  stay.driver = session;
  const timer = session.every(STEP, () => {
    if (!stay.run || stay.driver !== session) {
      if (stay.driver === session) stay.driver = null;
      session.cancel(timer);
    } else if (!stay.hasExpired && !session.isDeserted) {
      stay.lastSeen = clock.wall();
      stay.run.step();
    }
  });
}

/** Answers a scene entry, and shows the floor after it: entering wipes what the client had. */
export function enterScene(player: Player): void {
  const stay = stays(player);
  const { mapid, x, y } = place(player);
  const own = { roleid: player.id, sceneid: mapid, name: player.detail.name };
  if (stay.run) {
    const isBack = !!stay.run.fight;
    stay.hasArrived = false;
    player.push(Cmd[1500], { ...own, ...stay.run.party.leader.record });
    showRun(player, stay.run);
    if (isBack) stay.run.awaitSight();
    return;
  }
  const { hp, maxhp, mp, maxmp } = player.detail as Record<string, number>;
  const js_id = lineUp(player).js[1] ?? 1;
  const figure = { js_id, js_pos: 1, speed: WALK_SPEED, state: LifeState.ALIVE, ...lookOf(player, js_id) };
  player.push(Cmd[1500], { ...own, x, y, hp, maxhp, mp, maxmp, ...figure });
}

/** Notes that the client is on its map. Call it for every request that only such a client sends. */
export function noteArrival(player: Player): void {
  const stay = stays(player);
  stay.hasArrived = stay.isBehind || !!stay.run?.isPresent;
  catchUp(player);
}

function showRun(player: Player, run: Run): void {
  stays(player).isBehind = false;
  run.show();
  run.capture.sendOutcome();
  if (run.settlement) run.end();
  else if (stays(player).hasExpired) player.push(Cmd[1426], {});
}

/** A player who is in a run has come back, over a new connection or on a freshly loaded page. */
export function resumeRun(session: Session): void {
  const { player } = session;
  const stay = stays(player);
  if (!session.isReconnect) closeRun(player);
  const { run } = stay;
  if (!run) return;
  if (!run.mode.neverExpires && clock.wall() - stay.lastSeen > LONGEST_ABSENCE) stay.hasExpired = true;
  const isShown = stay.isBehind || stay.isShownElsewhere || run.isPresent;
  stay.isBehind = session.isReconnect && isShown;
  stay.isShownElsewhere = !session.isReconnect && isShown;
  run.isPresent = false;
  // End a time stop: the message of its end may have been lost with the connection.
  run.pause(PauseType.timeStopEnd);
  run.isOnNewPage = !session.isReconnect;
  drive(session);
  if (!session.isReconnect) return;
  player.push(Cmd.req1423, { type: PauseType.resume, success: 1 });
  // Catch up after a while: a client that got the answer to its entry won't enter again.
  session.after(ENTRY_PATIENCE, () => stay.isBehind && noteArrival(player));
}

/** Tells a client that has kept its scene through a reconnect what it may have missed. */
export function catchUp(player: Player): void {
  const { run, isBehind, hasArrived } = stays(player);
  if (!run || !isBehind || !hasArrived) return;
  showRun(player, run);
  run.party.leader.sendLook();
}
