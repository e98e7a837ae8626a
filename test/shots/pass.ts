/*
 * Opens the season pass and brings it to a track, a dialog or another season. Changes to the
 * season or to what is paid come before the window opens, as it shows the state it finds then.
 */
import { given, open, type Scene, tap } from '#test/kit/scenes';

const openTab = async (index: number) => {
  await open('zhanling');
  await tap(`ZhanlingWindow/tabs/#${index}`);
};

export default {
  opening: async () => {
    await given('pass.newSeason');
    await open('zhanling');
  },
  goldenTrack: async () => {
    await open('zhanling');
    await tap('ZhanlingWindow/book');
  },
  deluxeTrack: async () => {
    await openTab(1);
    await tap('tracks/deluxe');
  },
  experience: async () => {
    await openTab(1);
    await tap('btn_exp');
  },
  twoTracks: async () => {
    await given('pass.period', 6);
    await given('pass.paid', 971);
    await openTab(1);
  },
} satisfies Record<string, Scene>;
