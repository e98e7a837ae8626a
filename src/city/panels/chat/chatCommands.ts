import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { openTarget } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';

/** What becomes of the panel after a command: its input is cleared, it hides, or it stays as it is. */
type Outcome = 'clear' | 'hide' | 'stay';

interface Command {
  /** Found anywhere in the text. */
  marker: string;
  /** Words that must follow the first; with fewer, nothing happens. */
  needs: number;
  run?(first: string, second?: string): unknown;
  outcome: Outcome;
}

/** The first one that matches decides. */
const COMMANDS: readonly Command[] = [
  {
    marker: '.debugging_switch',
    needs: 1,
    run: (on) => (GConst.DEBUGGING_SWITCH = !!Number.parseInt(on, 10)),
    outcome: 'clear',
  },
  {
    marker: '.send',
    needs: 2,
    run: (id, param) => GameService.myDetail.reqScript(id, param),
    outcome: 'clear',
  },
  { marker: '%&%&@openview', needs: 1, run: (key, param) => openTarget(key, param), outcome: 'stay' },
  { marker: '%&%&@openall', needs: 0, run: () => GEvent.event.notifyEvent('testShowAllFun'), outcome: 'hide' },
  {
    marker: '%&%&@xinshou',
    needs: 1,
    run: (step) => GEvent.event.notifyEvent(GEvent.TEST_NEWER_GUILD, step),
    outcome: 'stay',
  },
  { marker: '%&', needs: 0, outcome: 'hide' },
  { marker: '##@@', needs: 0, outcome: 'hide' },
];

declare module '@/core/events/GEvent' {
  interface BusEvents {
    testShowAllFun: [];
  }
}

/** Runs a command line; null for an ordinary chat text. */
export function runCommand(text: string): Outcome | null {
  const command = COMMANDS.find(({ marker }) => text.includes(marker));
  if (!command) return null;
  const words = text.split(' ').slice(1);
  if (words.length < command.needs) return 'stay';
  command.run?.(words[0] ?? '', words[1]);
  return command.outcome;
}
