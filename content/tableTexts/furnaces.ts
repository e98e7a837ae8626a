/**
 * Gives the three furnaces their English names, keyed by the Chinese ones.
 */
export default {
  学徒熔炉: 'Apprentice Furnace',
  深渊熔炉: 'Abyss Furnace',
  星辰熔炉: 'Star Furnace',
};
