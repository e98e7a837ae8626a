/*
 * Holds one row of partner settings; sslimit packs two numbers.
 */
import { table } from '#content/tables/kit/table';

export default table('LingJianData.parse_tqz01', [
  { id: 1, bili: 10, tqlimit: 5, yqlimit: 20, sqnet: 'https://pact.example/gods', sslimit: '10;5' },
]);
