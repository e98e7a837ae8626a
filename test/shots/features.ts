/*
 * Shows the mail, the notices and two feedback pop-ups. Mail and notices go through open and
 * return no clean-up of their own. The pop-ups are created directly, so a helper shows them, waits
 * briefly and returns the function that destroys them.
 */
import { given, moment, open, pass, type Scene, tap } from '#test/kit/scenes';
import { find } from '#test/kit/screen';
import { use } from '@/core/registry';
import type { UIList } from '@/engine/ui/UIList';

/**
 * Takes a function and not a window, so that the window is created when the scene runs. All it
 * needs from the window is destroy().
 */
async function prompt(show: () => { destroy(): void }) {
  const window = show();
  await pass(400);
  return () => window.destroy();
}
const ignore = () => {};

export default {
  parcel: async () => {
    await open('mail');
    await tap('NewMailWindow/list/#1/n10');
  },
  claimedMail: async () => {
    await open('mail');
    await tap('NewMailWindow/btn_getAll');
    await pass(300);
  },
  noMail: async () => {
    await given('features.noMail');
    await open('mail');
  },
  rewardNotice: async () => {
    await open('gonggao');
    await tap('GongGao_Win/list/#1');
  },
  eventNotices: async () => {
    await open('gonggao');
    const list = find('GongGao_Win/list') as UIList;
    // Starts at row 5: a list of 8 gives notice5, notice6 and notice7, and a list of 5 or fewer
    // gives none.
    for (let row = 5; row < list.numItems; row++) {
      // The row is brought into view and gets 100 to settle, so that the tap finds it in place.
      list.scrollToView(row);
      await pass(100);
      await tap(`GongGao_Win/list/#${row}`);
      moment(`notice${row}`);
    }
  },
  systemNotice: () => open('gonggao', 2),
  rating: () =>
    prompt(() => {
      const window = new (use('EvaluateUI1'))();
      window.sortingOrder = 7;
      window.mStart(ignore, ignore, ignore, {});
      return window;
    }),
  feedback: () =>
    prompt(() => {
      const window = new (use('EvaluateUI2'))();
      window.sortingOrder = 7;
      window.mStart(ignore, ignore, {});
      return window;
    }),
} satisfies Record<string, Scene>;

/** The callbacks of these pop-ups are left out. */
export const intended = { rating: [/EvaluateUI1.* does nothing/], feedback: [/EvaluateUI2.* does nothing/] };
