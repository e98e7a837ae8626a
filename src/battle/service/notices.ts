import { toInt } from '@/config/archive/cells';
import type { AnsweredIn, AnswerOf, NoticeOf } from '@/core/net/messages';
import type { battleMessages, Cooldown } from './battleMessages';

type Command = AnsweredIn<typeof battleMessages>;
type Notice<C extends Command> = readonly [name: string, ...values: NoticeOf<C>];

const cooldownOrZero = ({ skillid, type, time }: Cooldown) =>
  [toInt(skillid) || 0, toInt(type) || 0, toInt(time) || 0] as const;

/** Messages that are only passed on: the name of the notification and its values. Numbers may arrive as decimal texts. */
export const NOTICES: { readonly [C in Command]?: (data: AnswerOf<C>) => Notice<C> } = {
  1631: ({ skillid, time }) => ['get1631', toInt(skillid), toInt(time)],
  1632: ({ skillid, type, time }) => ['get1632', toInt(skillid), toInt(type), toInt(time)],
  1633: (data) => ['get1633', ...cooldownOrZero(data)],
  1634: (data) => ['get1634', ...cooldownOrZero(data)],
  1637: ({ type }) => ['get1637', toInt(type)],
  1638: ({ lefttime }) => ['get1638', toInt(lefttime)],
  1640: ({ id, buff1 }) => ['getSkillStatu', Number(id), Number(buff1), 0, 0, 0, 0],
  1645: ({ id }) => ['get1645', toInt(id)],
  1646: ({ id, type, value }) => ['get1646', toInt(id), toInt(type), value],
  1651: ({ mapid, x, y }) => ['C1651', toInt(mapid), toInt(x), toInt(y)],
};

/** Messages that are passed on whole, under "get" and their id. */
export const WHOLE = [1410, 1682, 1687, 1941, 1942, 2905, 2906, 2907, 12309, 12323] as const;

/** Messages that are accepted and ignored; an unlock or upgrade of a skill is followed by a new 12355. */
export const SILENT = [1625, 1635, 1688, 2874, 3101, 12356, 12357] as const;
