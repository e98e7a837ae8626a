import type { PASS_POINTS } from '@/core/const/passPoints';
import type { Command } from '@/core/net/messages';
import type { ModuleKey } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui/view';
import type { Scope } from '@/ui/windows/Scope';
import type { PassTables } from './data/PassTables';
import type { PassLevel } from './passMessages';

/** The packages with the looks of such a pass; all have the same components. */
export type PassPackage = 'dafuweng' | 'lingjian' | 'xinghongmingtan' | 'miwuqundao' | 'RDomain';
export const looksOf = (name: PassPackage) => {
  const pack = name as 'dafuweng';
  return {
    window: view(pack, 'zhanling1_sg'),
    tab: view(pack, 'passTab'),
    rewards: view(pack, '2_zhalingjiangli'),
    tasks: view(pack, '1_zhalingrenwu'),
    task: view(pack, 'passTask'),
    goldenOffer: view(pack, 'tc'),
    privilege: view(pack, 'privilege'),
    expOffer: view(pack, 'tc_1_com'),
  };
};
export type PassLooks = ReturnType<typeof looksOf>;

/** How far the player has come. */
export interface PassState {
  level: number;
  /** Experience within the level. */
  exp: number;
  /** What is missing to the highest level. */
  missing: number;
  isGolden: boolean;
}

/** The messages of a pass. `claim` takes 1 for the free track, 2 for the golden one. */
export interface PassMessages {
  /** The state, and the tasks, come under these ids. */
  readonly state: Command;
  readonly tasks: Command;
  ask(): void;
  claimAll(): void;
  claim(track: number, level: number): void;
  askTasks(): void;
  claimTask(task: number): void;
  buyExp(amount: number): void;
}

/** The registry of a mode's windows, as far as the pass calls it. */
export interface PassRegistry {
  showZhanlingBuyWin(): void;
  destroyZhanlingBuyWin(): void;
  /** Closes the pass; named by the one or the other. */
  delZhanlingWin?(): void;
  destoryZhanling?(): void;
}

/** What a mode's main window is opened with by who comes back from the character that its pass shows: it opens the pass. */
export const BACK_TO_PASS = 'pass';

/** All that differs between the passes of the modes. */
export interface ModePass {
  pack: PassPackage;
  /** The folder of its pictures. */
  folder: string;
  /** The module of its mode, and the registry of that mode's windows. */
  home: ModuleKey;
  /** What the way back from the character opens it with. */
  back?: typeof BACK_TO_PASS;
  /** A task that leads to this module closes the pass. */
  closing?: ModuleKey;
  registry: 'FuWengCom' | 'SandsCom' | 'LingJianCom' | 'XingHongCom' | 'FogIslandCom' | 'RuinedDomainCom';
  /** Numbers of the explanations; the window has none of its own where it is 0. */
  rules: { window: number; rewards: number; tasks: number };
  /** Red points. */
  badges: (typeof PASS_POINTS)[keyof typeof PASS_POINTS];
  /** Sorting order of the window that sells experience. */
  expOrder: number;
  messages: PassMessages;
  tables(): PassTables;
  /** The last state; null before the first. */
  state(): PassState | null;
  /** The experience that the page of the rewards shows, where it has a member of its own. */
  rewardExp?(): number;
  /** What a level has to give; null before the first state. */
  levelState(id: number): PassLevel | null;
  /** The time left as a text, and the end in milliseconds of the server's clock. */
  leaveTime(): string;
  end(): number;
  /** Until then it can be opened. */
  close(): number;
}

/** The windows of the pass's mode. */
export const registryOf = (pass: ModePass): PassRegistry => use(pass.registry).I;

/** Ends an offer that is open when the pass closes: from then on it would sell the next one, which has the same messages. */
export function endWith(pass: ModePass, eL: Scope, end: () => unknown): void {
  const seconds = (pass.close() - GameService.getServerTime()) / 1000;
  if (seconds > 0) eL.countDown(seconds, (left) => left > 0 || end());
}

export function closePass(pass: ModePass): void {
  const windows = registryOf(pass);
  windows.delZhanlingWin?.();
  windows.destoryZhanling?.();
}
