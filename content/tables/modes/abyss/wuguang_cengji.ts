import { LAYERS } from '#content/tables/kit/abyss';
import { table } from '#content/tables/kit/table';

const layer = (i: number, hidden = false) => {
  const { last, name, title, text } = LAYERS[i]!;
  const first = i ? LAYERS[i - 1]!.last + 1 : 1;
  return {
    cengshu: `${first};${last}`,
    cjname: hidden ? '未知' : name,
    idname: hidden ? '？？？' : title,
    jieshao: hidden ? '还没有人从那里回来。' : text,
    text: `第${first}层至第${last}层`,
    diaoluo: `深渊精华|${['强化石', '淬炼石', '史诗装备', '传说装备'][i]}|智慧果实`,
    ditutext: '每层都有两道诅咒|1;每七层有一位精英首领',
  };
};

/** The fifth row is what the fourth layer looks like to those who haven't come near it. */
export default table(
  'mWuGuang.parseLayer',
  [layer(0), layer(1), layer(2), layer(3), layer(3, true)].map((row, i) => ({ id: i + 1, ...row })),
);
