/*
 * Opens the home base, clears its explanation away, and then shows one of its windows through the
 * home component, with taps inside it where needed. One shared builder does this for all the
 * scenes, and the building scenes run it as their first part before they go on. Prepared stock has
 * to be given before the base is opened.
 */
import { given, loader, open, pass, type Scene, tap } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { HouseCom } from '@/home/HouseCom';
import { HouseData } from '@/home/HouseData';

/** The home base with one of its windows open. */
const at =
  (show?: () => void, ...paths: string[]): Scene =>
  async () => {
    await open('jiayuanxitong2');
    // The explanation has to go first, or it would lie over the window that is shown next.
    loader().hideExplaint1();
    await pass(500);
    // Runs only now that the base is open, which is why callers pass a function and not the result
    // of a call.
    show?.();
    for (const path of paths) await tap(path);
  };

/** The best piece of a kind on the street. */
function showDetail(kind: number): void {
  // The level isn't on the piece itself but in the item table, under its entry number.
  const level = (entry: number) => Number(LocalConfig.getItemLInfo(entry)!.level);
  // Keeps the pieces of the wanted kind whose id is above zero, since the detail window is opened
  // by id.
  const pieces = HouseData.I.getAry_streelBulid().filter((one) => one.jzsx_x1_type === kind && one.id > 0);
  // Sorts by falling level, so levels 3, 7 and 5 become 7, 5 and 3, and the first piece is taken.
  // At least one piece of the kind must stand on the street.
  HouseCom.I.show_houseWin_BuildDetail(pieces.toSorted((a, b) => level(b.entry) - level(a.entry))[0]!.id);
}

export default {
  homeWorkshop: at(() => HouseCom.I.show_houseWin_BuildFactory()),
  /** The new pieces fly out of the machine. */
  homeBuilding: async () => {
    // The builder returns a scene, so it's called once more to run it. The wait after it lets the
    // workshop settle before the tap.
    await at(() => HouseCom.I.show_houseWin_BuildFactory())();
    await pass(300);
    await tap('HouseWin_BuildFactory/btn_ten');
    // Short on purpose of the picture: the pieces have to be still in flight.
    await pass(700);
  },
  homeBuilt: async () => {
    // Provides the material for ten pieces before the workshop opens. The skip box is then ticked
    // before the button, so the result appears without the flight.
    await given('home.stardust', 500);
    await at(
      () => HouseCom.I.show_houseWin_BuildFactory(),
      'HouseWin_BuildFactory/btn_skip',
      'HouseWin_BuildFactory/btn_ten',
    )();
  },
  homeModel: at(() => HouseCom.I.show_houseWin_BuildModel()),
  homeBonuses: at(() => HouseCom.I.show_houseWin_BuildBuff()),
  homeBonusesByKind: at(() => HouseCom.I.show_houseWin_BuildBuff(), 'HouseWin_BuildBuff/tab1'),
  homeHouse: at(() => showDetail(101)),
  homeStatue: at(() => showDetail(103)),
  homeDormitory: at(() => HouseCom.I.show_houseWin_Dormitory()),
  homeCard: at(() => HouseCom.I.show_houseWin_DormitoryCard()),
  homeWood: at(() => HouseCom.I.show_houseWin_Wood()),
  homeWoodDetail: at(() => HouseCom.I.show_houseWin_WoodDetail()),
} satisfies Record<string, Scene>;
