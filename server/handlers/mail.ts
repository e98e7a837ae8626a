/*
 * Gives a player a mailbox with three opening letters and answers the request for the list. The
 * letters are written with times counted back from the current clock, and the list is made from
 * the same mailbox that other modules can import.
 */
import { clock } from '@/engine/clock';
import { on, perPlayer } from '../api';

const HOUR = 3_600_000;

export interface Mail {
  id: number;
  title: string;
  /** 0 unread, 1 read, 2 attachments taken. */
  type: number;
  /** 0 without attachments. */
  icon: number;
  time: string;
  ntime: number;
  reward: string;
  detail: string;
  author: string;
}

export const mailbox = perPlayer(({ server }): Mail[] => {
  const write = (hoursAgo: number, title: string, reward: string, detail: string): Mail => {
    const ntime = clock.wall() - hoursAgo * HOUR;
    const time = new Date(ntime).toISOString().slice(0, 10);
    // `icon` follows from the reward: the notice with an empty reward gets 0, the other two get 1.
    return { id: server.nextId(), title, type: 0, icon: reward ? 1 : 0, time, ntime, reward, detail, author: '系统' };
  };
  return [
    write(2, '每日登录奖励', '210001;50000|210002;50', '感谢您的登录，请查收今日奖励。'),
    write(26, '维护补偿', '210002;200', '昨日维护已经结束，这是给各位冒险者的补偿。'),
    write(50, '更新公告', '', '新的章节已经开放，祝您旅途愉快。'),
  ];
});

// The list leaves out `detail` and `author`.
on(2701, ({ player }) => ({ list: mailbox(player).map(({ detail, author, ...shown }) => shown) }));
