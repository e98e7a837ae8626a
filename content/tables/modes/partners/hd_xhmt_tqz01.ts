import { table } from '#content/tables/kit/table';

/** The boards go by the partner rules of the crimson abyss. */
export default table(
  ['XingHongData.parse_tqz01', 'FuWengData.parse_hd_xhmt_tqz01', 'SandsData.parse_hd_xhmt_tqz01'],
  [{ id: 1, bili: 10, tqlimit: 5, yqlimit: 20, sqnet: 'https://pact.example/travellers', sslimit: '10;5' }],
);
