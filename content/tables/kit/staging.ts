/** How the lines of plots are put into the columns of their tables. */

const MS_A_CHARACTER = 45;

/** The same words for both sexes, with the time that typing them takes. */
export function says(name: string, words: string) {
  const text = `${MS_A_CHARACTER * words.length}|${words}`;
  return { name, text, text01: text };
}

/** A character id, or the name of a picture of its own; 1 is the player. */
export type Figure = number | 'aria';

/** Who stands in which of the five slots; all but the speaker are dimmed, and those on the right look left. */
export function cast(slots: Readonly<Record<number, Figure>>, speaker?: Figure) {
  const places = Object.entries(slots).map(([slot, figure]) => ({ slot: Number(slot), figure }));
  const column = (cell: (place: (typeof places)[number]) => string | number) => places.map(cell).join('|');
  return {
    picture: column(({ figure }) => `lh_${figure}`),
    picture01: column(({ figure }) => `lh_${figure === 1 ? 2 : figure}`),
    coordinate: column(({ slot }) => `a${slot};z${slot}`),
    state: column(({ figure }) => (figure === speaker ? 1 : 'dim')),
    turn: column(({ slot }) => Number(slot > 3)),
  };
}

/** A full-screen picture, which fades away when a time is given. */
export const before = (picture: string, fade = 0) => ({
  computerGraphics: `cg_${picture};${fade}`,
  computerGraphics01: `cg_${picture};${fade}`,
});

export const gives = (reward: string) => ({ reward, reward01: reward });
