import { frameAnswer, parseFrame, SEPARATOR } from '@/core/net/codec';

/** How the server puts its answers on the game connection. Other servers say the same in another way. */
export const wording = {
  /** Numbers arrive as text. */
  texts: false,
  /** Lists of records arrive as objects, with positions from 0 on for keys. */
  objects: false,
};

/** Messages of the login and of the map have smaller ids. Their lists are lists on all servers. */
const FIRST_WITH_OBJECTS = 1700;
/** The page guide compares its numbers exactly. */
const EXACT = [1001];
/** Members for which any text, also "0", means yes. */
const SWITCHES = ['new_xinshou'];

const isListOfRecords = (value: unknown): value is object[] =>
  Array.isArray(value) && value.every((one) => typeof one === 'object');

/** A frame of the server in the wording that is set. */
export function inOtherWords(text: string): string {
  if (!wording.texts && !wording.objects) return text;
  const { cmdid, data } = parseFrame(text.slice(text.indexOf(SEPARATOR) + SEPARATOR.length))!;
  if (EXACT.includes(cmdid)) return text;
  const hasObjects = wording.objects && cmdid >= FIRST_WITH_OBJECTS;
  const reword = (key: string, value: unknown): unknown => {
    if (wording.texts && typeof value === 'number' && !SWITCHES.includes(key)) return String(value);
    return hasObjects && isListOfRecords(value) ? { ...value } : value;
  };
  return frameAnswer(cmdid, JSON.parse(JSON.stringify(data), reword));
}
