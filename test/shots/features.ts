import { given, open, pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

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
  noMail: async () => {
    await given('features.noMail');
    await open('mail');
  },
  rewardNotice: async () => {
    await open('gonggao');
    await tap('GongGao_Win/list/#1');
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
