import { CHARACTERS } from '../kit/cast';
import { MANNERS, OWN_SITUATIONS, PERSONAS, SITUATIONS } from '../kit/characters';
import { table } from '../kit/table';

/** Where the lines of a character begin; the creation of a role knows the greetings 29 and 75. */
const FIRST: Readonly<Record<number, number>> = { 1: 29, 2: 75 };

/** Lines have a voice by sex and mood: v1_1 is a man's calm one, v2_3 a woman's in a fight. */
const mood = (kind: number) => (kind === 8 || kind === 12 ? 4 : kind > 9 && kind < 13 ? 3 : kind === 13 ? 2 : 1);

export default table(
  'mRole.parseRoleYuyin',
  CHARACTERS.flatMap(({ id, sex }) => {
    const { manner, lines } = PERSONAS[id]!;
    const all = [...MANNERS[manner], ...lines];
    return [...SITUATIONS, ...OWN_SITUATIONS].map(([[tittle], leixing2, leixing], i) => ({
      id: (FIRST[id] ?? 100 * id) + i,
      type: id,
      leixing,
      leixing2,
      // The more private a line, the better one has to know each other.
      imp: leixing2 === 14 ? 3 : leixing2 === 13 ? 2 : 1,
      tittle,
      txt: all[i]![0],
      music: `v${sex}_${mood(leixing2)}`,
    }));
  }),
);
