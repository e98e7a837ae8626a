/*
 * Shows the passes of the game modes, each with its own event running. The calendar is set first,
 * then the pass opened and tapped, and the undo closes the pass and returns the calendar to its
 * usual event.
 */
import { openModePass, PASSES, type PassName } from '#test/kit/modePasses';
import { given, pass, type Scene, tap } from '#test/kit/scenes';
import { lookup } from '@/core/registry';

const EVENTS = ['diceBoard', 'sands', 'lingJian', 'xingHong', 'fogIsland'];

const scene =
  (name: PassName, ...taps: readonly string[]) =>
  async () => {
    const { event, registry } = PASSES[name];
    // Begins the event of this pass and ends the others. If the pass has an event outside the
    // list, all five end.
    for (const one of EVENTS) await given(one === event ? 'calendar.begins' : 'calendar.ends', one);
    await openModePass(name);
    await pass(900);
    for (const path of taps) await tap(path);
    return async () => {
      // The passes name their closing method differently, so both are optional and whichever
      // exists is called.
      const { I } = lookup(registry) as { I: { delZhanlingWin?(): void; destoryZhanling?(): void } };
      I.delZhanlingWin?.();
      I.destoryZhanling?.();
      // Leaves the first event, diceBoard, as the only one of the five that runs.
      for (const one of EVENTS) await given(one === EVENTS[0] ? 'calendar.begins' : 'calendar.ends', one);
    };
  };

export default {
  dice: scene('FuWeng'),
  diceTasks: scene('FuWeng', 'tabs/#1'),
  sands: scene('Sands'),
  lingJian: scene('LingJian'),
  lingJianOffer: scene('LingJian', 'golden'),
  xingHong: scene('XingHong'),
  xingHongExp: scene('XingHong', 'btn_exp'),
  fogIsland: scene('MiWu'),
  fogIslandTasks: scene('MiWu', 'tabs/#1'),
  ruinedDomain: scene('RDomain'),
} satisfies Record<string, Scene>;
