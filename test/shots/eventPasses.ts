/*
 * Shows the pages of the event passes. One helper opens a page, waits for it to finish opening and
 * passes on its closing function; another wraps that in a calendar event. Scenes that tap further
 * keep the closer and return it last.
 */
import { showPass } from '#test/kit/eventPasses';
import { given, OPENING, pass, type Scene, tap } from '#test/kit/scenes';

const [HOME, PILGRIM, EXPEDITION, STARRY] = [101, 102, 103, 104];

const show = async (number: number) => {
  const close = await showPass(number);
  await pass(OPENING);
  return close;
};
/** Another server runs that pass. */
const visit = async (number: number, event: string) => {
  // Begun before the page is shown, and ended only after it has been closed, so the page never
  // outlives its event.
  await given('calendar.begins', event);
  const close = await show(number);
  return async () => {
    close();
    await given('calendar.ends', event);
  };
};

export default {
  home: () => show(HOME),
  starryNight: () => show(STARRY),
  pilgrim: () => visit(PILGRIM, 'pilgrimPass'),
  expedition: () => visit(EXPEDITION, 'expeditionPass'),
  tasks: async () => {
    const close = await show(HOME);
    await tap('btn_tasks');
    return close;
  },
  offer: async () => {
    const close = await show(HOME);
    await tap('tracks/#2');
    return close;
  },
  starryOffer: async () => {
    const close = await show(STARRY);
    await tap('tracks/#1');
    return close;
  },
} satisfies Record<string, Scene>;
