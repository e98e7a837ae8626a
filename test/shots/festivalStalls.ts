/*
 * Opens a festival window and then either calls the shop straight through its component's
 * singleton or taps a control inside the tab. The scenes that call a shop return the matching
 * close call as their undo, while those that only tap return nothing.
 */
import { given, open, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

const SPRING = { PIG: 6, FUND: 7 } as const;

/** The shops, dialogs and pop-ups of the festival boxes. */
export default {
  springShop: async () => {
    await open('chunjiehuodong', 0);
    use('ChunJieCom').I.show_chunJieBoxShop_BGA();
    // The undo looks the component up again when it runs, so it closes the shop on the instance
    // that is registered then.
    return () => use('ChunJieCom').I.close_chunJieBoxShop_BGA();
  },
  newYearShop: async () => {
    await open('yuandanhuodong', 0);
    use('BgActivityCom').I.show_huoDongBoxShop_BGA();
    return () => use('BgActivityCom').I.close_huoDongBoxShop_BGA();
  },
  anniversaryShop: async () => {
    await given('festivalStalls.shopOpen');
    await open('yuandanhuodong', 0);
    use('BgActivityCom').I.show_HuoDongBox_AnniversaryShop();
    return () => use('BgActivityCom').I.close_HuoDongBox_AnniversaryShop();
  },
  pigPart: async () => {
    await open('chunjiehuodong', SPRING.PIG);
    await tap('parts/#6');
  },
  fundTasks: async () => {
    await open('chunjiehuodong', SPRING.FUND);
    await tap('btn_tasks');
  },
  fundOffer: async () => {
    await open('chunjiehuodong', SPRING.FUND);
    await tap('tracks/#1');
  },
} satisfies Record<string, Scene>;
