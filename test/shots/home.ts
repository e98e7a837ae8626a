import { open, pass, type Scene, tap } from '#test/kit/scenes';
import { HouseCom } from '@/home/HouseCom';


/** The home base with one of its windows open. */
const at =
  (show?: () => void, ...paths: string[]): Scene =>
  async () => {
    await open('jiayuanxitong2');
    await pass(500);
    show?.();
    for (const path of paths) await tap(path);
  };

export default {
  homeWorkshop: at(() => HouseCom.I.show_houseWin_BuildFactory()),
  homeBuilt: at(
    () => HouseCom.I.show_houseWin_BuildFactory(),
    'HouseWin_BuildFactory/btn_skip',
    'HouseWin_BuildFactory/btn_ten',
  ),
  homeModel: at(() => HouseCom.I.show_houseWin_BuildModel()),
} satisfies Record<string, Scene>;
