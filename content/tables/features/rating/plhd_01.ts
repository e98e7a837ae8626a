import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const store = (name: string) => `https://example.com/store/${name}`;

/** The rating prompt: from level 15, within the first month, after a five-star draw. */
export default table('EvaluateData.parsePlhd01', [
  {
    id: 1,
    jstype: '101;15|102;5',
    jsdays: 30,
    rewards: gift('210002;100|180000;2|100112;5', '评分奖励'),
    tzlj: `101;${store('tap')}|102;${store('bili')}|103;${store('ios')}`,
    hwljaz: store('global-android'),
    hwljios: store('global-ios'),
    switch: 1,
    weixin: 0,
    hwkg: 1,
  },
]);
