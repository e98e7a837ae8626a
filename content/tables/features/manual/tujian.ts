import { table } from '#content/tables/kit/table';

/** Needs the row of captions: the manual leaves the last row out. */
export default table(
  'mCollection.parseTujian',
  [
    { id: 1, png: 'wuqi', name: '武器', open: '1;1' },
    { id: 2, png: 'fangju', name: '防具', open: '1;1' },
    { id: 3, png: 'shipin', name: '饰品', open: '1;1' },
    { id: 4, png: 'zuoqi', name: '坐骑', open: '1;0', txt: '敬请期待' },
  ],
  1,
);
