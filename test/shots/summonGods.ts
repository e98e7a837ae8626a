import { given, open, pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

/** The boss event of the gods. */
export const server = 'gods';

const boss = async () => {
  await given('summon.boss', 'lingJian', 5);
  const [first] = (await given('summon.treasures', 14)) as number[];
  await given('summon.wear', first!);
  await open('lingjian');
  await pass(900);
  return () => given('summon.noBoss', 'lingJian');
};

const relics = async () => {
  await given('summon.treasures', 14);
  await open('lingjian');
  await pass(300);
};

export default {
  godsBoss: boss,
  godsWheels: async () => {
    await open('lingjian');
    await tap('lingjianmingtan_ui/n33/n33');
    await pass(12_000);
    return () => given('summon.noBoss', 'lingJian');
  },
  godsRelic: async () => {
    const end = await boss();
    await tap('lingjianmingtan_ui/n70');
    await pass(300);
    return end;
  },
  godsWear: async () => {
    await relics();
    await tap('lingjianmingtan_ui/n69');
    await pass(400);
    await tap('UI_equip_replace_1/list/#1');
    await pass(300);
  },
  godsWorkshop: async () => {
    await relics();
    await tap('lingjianmingtan_ui/n68');
    await pass(600);
  },
  godsRecycle: async () => {
    await relics();
    await tap('lingjianmingtan_ui/n68');
    await pass(400);
    await tap('jianding_ty/tabs/#1');
    await tap('jianding_ty/btn_batch');
    await pass(400);
    await tap('UI_equip_replace_1/list/#0');
    await tap('UI_equip_replace_1/mask');
    await tap('UI_equip_replace_1/list/#2');
    await tap('UI_equip_replace_1/mask');
  },
  godsYesterday: async () => {
    await open('lingjian');
    use('LingJianCom').I.showDaily({ kill: 1, gp: 840, gp_tq: 0, jiesuan: 84 });
    await pass(500);
  },
} satisfies Record<string, Scene>;
