/*
 * Plays a new player's first session, with or without the skip, and gathers what didn't happen.
 * The login comes first, then playUntil fills who.met step by step until the end, and only then
 * are the steps and the client's state checked.
 */
import { GameService } from '@/core/services/GameService';
import { settings } from '@/core/settings';
import { moment } from '../kit/scenes';
import { enterByLogin } from './loginScreen';
import { isEnd, newcomer, playUntil, type Step } from './newPlayer';

const OPENING = ['plot', 'plotChoice', 'naming', 'nameQuestion', 'skipQuestion'] as const;
// biome-ignore format: one list
const TUTORIAL = [
  'fog', 'talk', 'joystick', 'fight', 'skillFinger', 'pictureGuide', 'bag', 'gearTip', 'spring', 'choice', 'outcome',
  'blessing', 'settlement',
] as const;
const CITY = ['guideTalk', 'highlight'] as const;
const GUIDES_OVER = 3;

/** From the login screen to the end of the guides, with a moment at each step. Returns what was missing on the way. */
export async function firstMinutes(way: 'story' | 'skip'): Promise<string[]> {
  const isEnglish = settings.language === 'en';
  const who =
    way === 'story'
      ? newcomer(isEnglish ? 'Robin' : '小星', 'man')
      : newcomer(isEnglish ? 'Wren' : '小月', 'woman', true);
  await enterByLogin(`new${way}${isEnglish ? 'en' : 'cn'}`);
  await playUntil(who, (step) => {
    // With three steps in who.met, a talk is named 03_talk; the padding keeps the names in order
    // when sorted.
    moment(`${String(who.met.length).padStart(2, '0')}_${step.kind}`);
    return isEnd(step);
  });

  const hasMet = (kind: Step['kind']) => who.met.some((step) => step.kind === kind);
  const { name, sex } = GameService.myDetail.myDetail;
  // Each key is worded as the thing that is missing when its check fails. For sex, 1 has to stand
  // with 'man' and 0 with the other choice.
  const checks = {
    'the chosen name and sex': name === who.name && Number(sex) === Number(who.sex === 'man'),
    'a greeting by name': who.met.some(({ kind, text }) => kind === 'guideTalk' && text.includes(name)),
    'a companion who knows the name':
      who.skips || who.met.some(({ kind, text }) => kind === 'talk' && text.includes(name)),
    'a skip past the maps': !who.skips || !hasMet('task'),
    'the end of the guides': GameService.guild.once_guild_status === GUIDES_OVER && !GameService.guild.isMainXinshou,
  };
  // An empty answer means that nothing was missing. Players who skip aren't asked for the
  // tutorial's steps.
  return [
    ...[...OPENING, ...(who.skips ? [] : TUTORIAL), ...CITY].filter((kind) => !hasMet(kind)),
    ...Object.entries(checks).flatMap(([what, holds]) => (holds ? [] : what)),
  ];
}
