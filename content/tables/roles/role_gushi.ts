/*
 * Turns each character's persona texts into story rows; the second of character 9 has id 91.
 */
import { CHARACTERS } from '../kit/cast';
import { PERSONAS, STORY_TITLES } from '../kit/characters';
import { table } from '../kit/table';

/**
 * Read by the story's position, so each story needs an entry here.
 */
const FRIENDSHIP = [1, 3, 6];

export default table(
  'mRole.parseRoleStory',
  CHARACTERS.flatMap(({ id }) =>
    PERSONAS[id]!.about.map(([txt], i) => ({
      id: 10 * id + i,
      type: id,
      imp: FRIENDSHIP[i],
      tittle: STORY_TITLES[i]![0],
      txt,
    })),
  ),
);
