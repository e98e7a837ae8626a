import { clock } from '@/engine/clock';

type Key = 'bg' | 'db1' | 'db2' | 'db3';

interface Theme {
  /** In front of every file's name. */
  prefix: string;
  /** Local time, both ends included; none for the theme of all other days. */
  span?: readonly [from: string, to: string];
  keys: readonly Key[];
  music: string;
}

const FILES: Readonly<Record<Key, string>> = { bg: 'loading.jpg', db1: 'LODING1', db2: 'LODING2', db3: 'LODING3' };
const EVERY_DAY: Theme = { prefix: '', keys: ['bg', 'db1', 'db2', 'db3'], music: 'denglu' };
const DATED: readonly Theme[] = [
  { prefix: 'hd_', span: ['2025/1/23 00:01', '2025/2/21 23:59:59'], keys: ['bg'], music: 'jiemian31' },
];

/** What the login screen looks and sounds like today. */
export function chooseTheme(now = clock.wall()): Theme {
  const runs = ({ span }: Theme) => now >= Date.parse(span![0]) && now <= Date.parse(span![1]);
  return DATED.find(runs) ?? EVERY_DAY;
}

/** The theme's file of that key; empty when it has none. */
export const themeFile = ({ keys, prefix }: Theme, key: Key): string => (keys.includes(key) ? prefix + FILES[key] : '');
export type { Theme };
