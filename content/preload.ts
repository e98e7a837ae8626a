/** Zip packs that are fetched before the game starts, by their folder at the host: what everybody sees first. */
export default {
  ini: ['00002', '01001'],
  ditu: ['2'],
  lg: ['70001', '70002', '50101'],
  mdu: ['common', 'mainUI', 'a_zhucheng'],
};
