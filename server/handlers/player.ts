import { potionFactor } from '#server/handlers/bag/potions';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { Allowance } from '../Allowance';
import { on, perPlayer } from '../api';
import { cityEvents } from '../calendar';
import { questRecord } from '../city/quests';
import { countDay } from '../days';
import { onDeed } from '../deeds';
import { FurnitureSkill, furnitureFactor } from '../home/bonus';
import { count, pay, refuse, renew } from '../kit';
import { typed } from '../language';
import type { Player } from '../Player';
import { attributeFields } from '../roles/attributes';
import { swapHero } from '../roles/roles';
import { fly, place } from '../scene';
import { beginOldTutorial } from '../world/modes/OldTutorial';
import { beginTutorial } from '../world/modes/tutorial';

const RENAME_CARD = 210011;
const MIRROR_CARD = 210012;
const FAILED = { success: 0 };
const MINUTE = 60_000;
const MOST_SETTINGS = 100;
/** A point of dungeon stamina comes back in this time. */
const STAMINA = 8 * MINUTE;
const STAMINA_POINT = 210005;

const settings = perPlayer((): Record<string, number> => ({ 2: 1, 7: 0.6, 8: 0.8, 9: 0.8, 12: 0, 22: 0 }));
const stamina = perPlayer(() => ({ since: clock.wall() }));

on(Cmd.reqMyDetail, (session) => {
  const { player, server } = session;
  const { host, chatPort } = server.addresses;
  const { mapid, x, y } = place(player);
  session.after(0, () => {
    // Send the locks before the city shows, so that no locked building looks open.
    renew(player, Cmd.req1000, { id: 0 });
    // Sent after the answer, whose time the countdowns need.
    player.push(Cmd[12000], cityEvents(player));
    player.push(Cmd.getTaskReward, questRecord(player));
    beginTutorial(player) || beginOldTutorial(player) || fly(player, mapid, x, y);
  });
  // A client that has kept its state is told of a new day like one that was there at midnight.
  if (!session.isReconnect) countDay(player);
  Object.assign(player.detail, attributeFields(player));
  // The client appends the port once more.
  const chatip = `${host}:${chatPort}/${player.chatKey}/`;
  return { ...player.detail, time: clock.wall(), chatip, chatport: chatPort };
});

on(Cmd.req1408, (session) => {
  session.hasBeaten = true;
  session.push(Cmd[1401], { time: clock.wall() });
});

on(Cmd[1418], ({ player }, { type, value }) => {
  if (type === 0) return settings(player);
  settings(player)[count(type, MOST_SETTINGS)] = Number(value);
  return { [type]: Number(value) };
});

on(Cmd.reqNeigua, () => ({ type1: 0 }));
on(Cmd.reqJueXingInfo, ({ player }) => ({ violent_per: player.detail.violent_per, list: {} }));

/** Gives the points that have come back; a full bar gathers none. `spent` were there until just now. Answers the time of one. */
function recover(player: Player, spent = 0): number {
  const { dxc_tili, max_dxc_tili } = player.detail;
  const state = stamina(player);
  const pace = furnitureFactor(player, FurnitureSkill.DREAMS) * potionFactor(player, 'stamina');
  const period = Math.round(STAMINA / pace);
  const lacking = Math.max(0, Number(max_dxc_tili) - dxc_tili - spent);
  const back = Math.floor((clock.wall() - state.since) / period);
  state.since = back < lacking ? state.since + back * period : clock.wall();
  const gained = Math.min(back, lacking);
  if (gained > 0) player.set({ dxc_tili: dxc_tili + gained });
  return period;
}
onDeed('spent', (player, { entry, count }) => {
  if (entry === STAMINA_POINT) recover(player, count);
});

on(Cmd.reqCheckPower, ({ player }) => {
  const period = recover(player);
  return { last_time: Math.round(stamina(player).since / 1000), period: Math.round(period / 1000) };
});

on(Cmd.reqReName, ({ player }, { newname }) => {
  // The player's present name is refused too: the card would be spent for nothing.
  if (!player.server.isFreeName(newname)) refuse('这个名字不能使用', FAILED);
  pay(player, [[RENAME_CARD, 1]], FAILED);
  player.set({ name: typed(newname) });
  return { success: 1 };
});

on(Cmd.reqReSex, ({ player }, { sex }) => {
  const wanted = sex === 1 ? 1 : 0;
  if (wanted === player.detail.sex) refuse('请求无效', FAILED);
  pay(player, [[MIRROR_CARD, 1]], FAILED);
  player.set({ sex: wanted });
  swapHero(player);
  return { success: 1 };
});

/** Channel 4 is the server's own. */
const CHANNELS = [1, 2, 3, 5];
/** Also control characters: one line is one row for everybody. */
const LINE_BREAK = /[\p{Cc}\u2028\u2029]/u;

/** How much a player may say at once, and the milliseconds after which he may say more: all others have to hear it. */
const [MOST_LINES, NEXT_LINE] = [60, 2000];
const speech = perPlayer(() => new Allowance(MOST_LINES, NEXT_LINE));

on(Cmd.sendPublicChat, ({ player, server }, { channel, name, msg }) => {
  if (!CHANNELS.includes(channel) || msg === '') return;
  if (LINE_BREAK.test(msg)) refuse('请求无效');
  if (!speech(player).take()) refuse('点击过于频繁');
  const words = typed(msg.slice(0, 200));
  const line = { channel, name: player.detail.name, vip: 6, server_id: 6, id: player.id, msg: words };
  if (name === '') {
    server.broadcast(1902, line);
    return;
  }
  // Refuse an unknown receiver: a private line must not go to everybody.
  const to = [...server.players.values()].find((other) => other.name === name) ?? refuse('玩家不存在');
  for (const one of new Set([to, player])) one.push(Cmd.sendPublicChat, line);
});
