import { type Cell, toInt } from '@/config/archive/cells';

/** A message as it arrives: numbers may be decimal texts. */
export type Fields = Readonly<Record<string, Cell>>;
type Notice = readonly [name: string, ...values: unknown[]];

const cooldownOrZero = ({ skillid, type, time }: Fields) => [skillid, type, time].map((value) => toInt(value) || 0);

/** Messages that are only passed on: the name of the notification and its values. */
export const NOTICES: Readonly<Record<number, (data: Fields) => Notice>> = {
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
