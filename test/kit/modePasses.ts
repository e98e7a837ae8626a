import { lookup } from '@/core/registry';
import { uiPkgUtils } from '@/core/util/uiPkgUtils';
import type { UIList } from '@/engine/ui';
import { chooseDifficulty } from './boards';
import { arriveHome, hudShows, settled } from './dungeonHud';
import { given, loader, pass, tap, until } from './scenes';
import { find } from './screen';

/** The passes of the event modes, opened through the registry of their mode or by taps. */

interface Windows {
  showZhanlingWin?(): void;
  showZhanling?(order: number): void;
}

/** The registry by its class name, its UI package, and the event that the pass belongs to. */
export const PASSES = {
  FuWeng: { registry: 'FuWengCom', pack: 'dafuweng', event: 'diceBoard' },
  Sands: { registry: 'SandsCom', pack: 'dafuweng', event: 'sands' },
  LingJian: { registry: 'LingJianCom', pack: 'lingjian', event: 'lingJian' },
  XingHong: { registry: 'XingHongCom', pack: 'xinghongmingtan', event: 'xingHong' },
  MiWu: { registry: 'FogIslandCom', pack: 'miwuqundao', event: 'fogIsland' },
  RDomain: { registry: 'RuinedDomainCom', pack: 'RDomain', event: 'ruinedDomain' },
} as const;
export type PassName = keyof typeof PASSES;

const ORDER = 7;

export async function openModePass(name: PassName): Promise<void> {
  const { registry, pack } = PASSES[name];
  // Load the group alone: any other way opens its module.
  await new Promise<void>((done) => loader().loadGroup_onlyLoad(pack, done));
  uiPkgUtils.addPackage(pack);
  const windows = (lookup(registry) as { I: Windows }).I;
  if (windows.showZhanling) windows.showZhanling(ORDER);
  else windows.showZhanlingWin!();
}

const ROLLS = 5;
const ROLL = 3600;
/** Milliseconds for which the wheels of the boss events turn. */
const WHEELS = 14_000;
/** A stage with a single layer. */
const FIRST_STAGE = 1;

async function opens(name: string): Promise<void> {
  await until(() => find(name), `"${name}" opens`, 20_000);
  await pass(900);
}

const enterDoor = () => tap('com_function/n139');

async function enterRealm(name: string): Promise<void> {
  await tap('com_function/btn_mijing');
  await opens('mijing');
  const list = find('mijing/list') as UIList;
  list.scrollToView(list.numItems - 1);
  await tap(`mijing/list/"${name}"`);
}

async function leaveBoard(): Promise<void> {
  await tap('BoardWindow/btn_close');
  await tap('QuestionPopUp/btn_right');
}

async function rollDice(): Promise<void> {
  await chooseDifficulty();
  await given('board.empty');
  // Open the board again: it takes its nodes over only as it opens.
  await leaveBoard();
  await chooseDifficulty();
  for (let i = 0; i < ROLLS; i++) {
    await tap('BoardWindow/btn_die');
    await pass(ROLL);
  }
  await leaveBoard();
}

async function summonBoss(main: string): Promise<void> {
  await tap(`${main}/n33/n33`);
  await pass(WHEELS);
}

async function clearStage(map: string): Promise<void> {
  await tap(`${map}/side/btn_fight`);
  await opens('kzzb');
  await tap('kzzb/btn_fight');
  await hudShows();
  await given('dungeon.fight', 'boss');
  await given('dungeon.win');
  await opens('MiWuEndUI');
  // The banner takes no taps until it has come in.
  await pass(1500);
  await tap('MiWuEndUI');
  await settled();
  await tap('SettlementWindow');
  await arriveHome();
  await opens(map);
}

interface Way {
  main: string;
  enter(): Promise<void>;
  /** The shortest deed that a task of the pass counts. */
  play(main: string): Promise<void>;
  /** What leads from the main window to the pass. */
  pass: readonly string[];
}

const WAYS: Readonly<Record<PassName, Way>> = {
  FuWeng: { main: 'BoardLobby', enter: enterDoor, play: rollDice, pass: ['n10'] },
  Sands: { main: 'BoardLobby', enter: enterDoor, play: rollDice, pass: ['n10'] },
  // Here a look at the new boss comes before the pass.
  LingJian: { main: 'lingjianmingtan_ui', enter: enterDoor, play: summonBoss, pass: ['center/n7', 'n1'] },
  XingHong: { main: 'xinghongmingtan_ui', enter: enterDoor, play: summonBoss, pass: ['n1'] },
  MiWu: { main: 'miwuqundao', enter: enterDoor, play: clearStage, pass: ['btn_pass'] },
  RDomain: { main: 'RDomain', enter: () => enterRealm('破败灵域'), play: clearStage, pass: ['btn_pass'] },
};

/** By taps from the city: enters the mode while its event runs, plays it, and opens its pass there. */
export async function playToPass(name: PassName): Promise<void> {
  const { main, enter, play, pass: buttons } = WAYS[name];
  if (play === clearStage) await given('stages.reach', FIRST_STAGE, PASSES[name].event);
  await enter();
  await opens(main);
  await play(main);
  for (const button of buttons) await tap(`${main}/${button}`);
}
