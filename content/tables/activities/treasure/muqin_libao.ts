import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

export default table('mGift.parseMuqinGift', [
  { id: 1, jine: 6, gifts: gift('210062;60|210002;60', '五月礼包') },
  { id: 2, jine: 30, gifts: gift('210062;300|210002;300', '五月礼包') },
]);
