/*
 * Builds the letters of a player's mailbox and delivers new ones while he plays. The box starts
 * with the waiting letters, listed from the youngest to the oldest, and sendMail puts later ones
 * in front, so the list stays newest first. Both ways go through write, which adds the id, the
 * unread state and the two forms of the time.
 */
import { perPlayer } from '#server/api';
import type { Player } from '#server/Player';
import { Cmd } from '@/core/net/messages';
import { clock } from '@/engine/clock';
import { MailChange, type MailHead, MailState } from '@/features/mail/mailMessages';

const HOUR = 3_600_000;

export interface Letter {
  title: string;
  detail: string;
  author?: string;
  /** item;count|… */
  reward?: string;
}
export type Mail = MailHead & Required<Letter>;

function write({ server }: Player, { reward = '', author = '系统', ...letter }: Letter, hoursAgo = 0): Mail {
  // Rounded because hoursAgo can be a fraction. The date text below is the UTC day of this moment,
  // which near midnight can differ from the local day.
  const ntime = Math.round(clock.wall() - hoursAgo * HOUR);
  const time = new Date(ntime).toISOString().slice(0, 10);
  return { ...letter, id: server.nextId(), type: MailState.UNREAD, icon: reward ? 1 : 0, time, ntime, reward, author };
}

/** The first two slots for the gear of the demon king are open. */
export const DEMON_SLOTS: Letter = {
  title: '新的魔王槽位',
  detail:
    '装备界面中的两个魔王槽位已经开启：任何部位的至宝及以上品质装备，都可以再多穿一件。通关第八章和第十章，还会各开启一个。',
};

// biome-ignore format: one row a line
const WAITING: readonly [hoursAgo: number, Letter, isNews?: true][] = [
  [2, { title: '登录奖励', reward: '210001;50000|210002;50', detail: '感谢您的登录，请查收奖励。' }],
  [9.4, { title: '铁砧酒馆的包裹', author: '布鲁诺', reward: '320201;1|100112;5|180000;1', detail: '有位客人把这把剑押在店里，再也没回来。与其让它生锈，不如跟你去见见世面。' }],
  [26.7, { title: '维护补偿', reward: '210002;200', detail: '昨日维护已经结束，这是给各位冒险者的补偿。' }, true],
  [50.2, { title: '更新公告', detail: '新的章节已经开放，祝您旅途愉快。' }, true],
  [75.9, { title: '信使的问候', author: '莉丝', detail: '以后你的信都由我来送。不管你在地下城的第几层，我都不会迟到！' }],
  [98.2, DEMON_SLOTS, true],
];

/** A newcomer's letters are as old as his account, and what happened before is no news to him. */
export const mailbox = perPlayer((player) =>
  WAITING.filter(([, , isNews]) => player.isMidGame || !isNews).map(([hoursAgo, letter]) =>
    write(player, letter, player.isMidGame ? hoursAgo : 0),
  ),
);

/**
 * The flag goes only into the pushed copy, so the stored mail stays a plain Mail. A letter without
 * a reward gets icon 0 from write.
 */
export function sendMail(player: Player, letter: Letter): void {
  const mail = write(player, letter);
  mailbox(player).unshift(mail);
  player.push(Cmd[2702], { ...mail, flag: MailChange.INSERT });
}
