import { gameHandlers } from '#server/api';
import { Session } from '#server/Session';
import { parseFrame } from '@/core/net/codec';

type Revive = (key: string, value: unknown) => unknown;

const without =
  (...names: string[]): Revive =>
  (key, value) =>
    names.includes(key) ? undefined : value;
/** Leaves out the levels of a pass that have nothing to claim and nothing claimed. */
const withoutUntouched: Revive = (key, value) =>
  key === 'list'
    ? (value as { state1: number; state2: number }[]).filter((level) => level.state1 || level.state2)
    : value;

/** Members that the sample server sends and other servers don't, by message. */
const EXTRAS: Readonly<Record<number, Revive>> = {
  1412: without('type'),
  12295: without('uid'),
  12312: without('stay', 'lock'),
  12371: without('period'),
  12437: without('stay', 'lock'),
  12458: without('stay', 'lock'),
  12574: without('left', 'limit', 'runs'),
  12593: withoutUntouched,
  12774: without('left', 'limit', 'runs'),
  13120: withoutUntouched,
  13320: withoutUntouched,
};

/** Messages that also come unasked: those of a pass follow each claim. */
const NEWS = [12593, 12595];
/** Messages of a map come unasked, too. */
const isOfMap = (cmd: number): boolean => cmd >= 1500 && cmd < 1700;

interface Line {
  request(payload: string): void;
  push(cmd: number, data: unknown): void;
}

/** Makes the sample server do only what every server does: it sends no state that nobody has asked for. */
export function speakPlainly(): void {
  const line = Session.prototype as unknown as Line;
  const { request, push } = line;
  const asked = new Map<number, number>();
  line.request = function (payload) {
    const cmd = parseFrame(payload)?.cmdid ?? 0;
    asked.set(cmd, (asked.get(cmd) ?? 0) + 1);
    request.call(this, payload);
  };
  line.push = function (cmd, data) {
    const open = asked.get(cmd) ?? 0;
    if (!open && cmd in gameHandlers && !isOfMap(cmd) && !NEWS.includes(cmd)) return;
    asked.set(cmd, Math.max(0, open - 1));
    push.call(this, cmd, EXTRAS[cmd] ? JSON.parse(JSON.stringify(data), EXTRAS[cmd]) : data);
  };
}
