import { table } from '../kit/table';

/** Up to three places where a material is found, each a module with its parameter. */
const found = (id: number, ...places: readonly (readonly [module: string, param: string | number, icon: string])[]) =>
  Object.assign(
    { id },
    ...places.map(([module, param, icon], i) => ({
      [`clickTarget${i + 1}`]: module,
      [`clickParam${i + 1}`]: param,
      [`icon${i + 1}`]: icon,
    })),
  ) as { id: number };

const DUNGEON = ['dungeons', '', 'dixiacheng'] as const;
const SHOP = ['shop', 1, 'shangdian'] as const;
const FORGE = ['zhuangbei', 0, 'zhuangbei'] as const;

export default table('mCailiaoTishi', [
  found(210001, DUNGEON, ['duihuan', 1, 'duihuan']),
  found(210002, ['giftbaglaunch', 3, 'chongzhi']),
  found(100111, DUNGEON, SHOP),
  found(100112, DUNGEON, SHOP),
  found(100113, DUNGEON, SHOP),
  found(100103, DUNGEON, ['shop', 2, 'shangdian']),
  found(196101, DUNGEON, FORGE),
  found(196102, DUNGEON, FORGE),
  found(190003, ['wuguangshenyuan', 0, 'shenyuan'], SHOP),
  found(180000, SHOP, ['maoxianshouce', 0, 'renwu']),
]);
