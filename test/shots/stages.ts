/*
 * Shows the maps of two stage modes, the windows over them and the fights they lead to. `onMap`
 * sets the progress, opens the map and taps; `closing` and `inFight` wrap it and differ in how a
 * scene ends, by closing the window through its registry entry or by going home. Both modes share
 * the same steps, so the window key alone selects between them.
 */
import { goHome, hudShows, settled } from '#test/kit/dungeonHud';
import { given, open, pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

const OPENING = 900;

const onMap =
  (key: 'miwuqundao' | 'RDomain', stage: number, ...taps: readonly string[]): Scene =>
  async () => {
    // The window key and the event name differ, and the `given` calls below need the event name.
    const event = key === 'RDomain' ? 'ruinedDomain' : 'fogIsland';
    // Stage and curses are set before the map opens, so that it opens with them.
    await given('stages.reach', stage, event);
    await given('stages.curses', 5, event);
    await open(key, 0);
    for (const path of taps) {
      await tap(path);
      // Each tap gets its own wait, so two taps take 2 * 900 = 1800 and the second finds its
      // window open.
      await pass(OPENING);
    }
  };

/** The windows over the map close themselves. */
const closing =
  (
    scene: Scene,
    close: 'close_buffSel' | 'close_nanduSel' | 'close__buffTip',
    registry: 'FogIslandCom' | 'RuinedDomainCom',
  ) =>
  async () => {
    await scene();
    return () => use(registry).I[close]();
  };

/** On the first layer of a stage of two. */
const inFight =
  (key: 'miwuqundao' | 'RDomain', then: () => unknown = () => {}): Scene =>
  async () => {
    await onMap(key, 7, 'side/btn_fight', 'btn_fight')();
    // `then` acts on a running fight, so the HUD must show first.
    await hudShows();
    await then();
    return goHome;
  };

async function beatGuardian(): Promise<void> {
  await given('dungeon.fight', 'boss');
  // The boss fight is started before it is won; the wait after that leaves time for what the win
  // opens.
  await given('dungeon.win');
  await pass(OPENING);
}

export default {
  stagesOfNightmare: onMap('miwuqundao', 34),
  ruinsOfNightmare: onMap('RDomain', 27),
  stageCurses: closing(onMap('miwuqundao', 7, 'btn_curse'), 'close_buffSel', 'FogIslandCom'),
  stageChapters: closing(onMap('miwuqundao', 7, 'btn_chapter'), 'close_nanduSel', 'FogIslandCom'),
  ruinsCurses: closing(onMap('RDomain', 7, 'btn_curse'), 'close_buffSel', 'RuinedDomainCom'),
  ruinsChapters: closing(onMap('RDomain', 7, 'btn_chapter', 'btn_right'), 'close_nanduSel', 'RuinedDomainCom'),
  stageTeams: onMap('miwuqundao', 18, 'side/btn_fight'),
  ruinsTeams: onMap('RDomain', 7, 'side/btn_fight'),
  stageCurseTip: closing(onMap('miwuqundao', 7, 'side/btn_fight', 'curses/#0'), 'close__buffTip', 'FogIslandCom'),
  stageLayer: inFight('miwuqundao'),
  stageCleared: inFight('miwuqundao', beatGuardian),
  ruinsLayer: inFight('RDomain'),
  ruinsWon: inFight('RDomain', async () => {
    // The stage has two layers. Beating the first guardian and tapping the end window leads to the
    // second layer, whose HUD must show before the same steps are played again.
    await beatGuardian();
    await tap('MiWuEndUI');
    await hudShows();
    await beatGuardian();
    await tap('MiWuEndUI');
    await settled();
  }),
} satisfies Record<string, Scene>;

/** Gifts of first clears that were claimed. */
export const intended = { '*': [/firstClears\/#\d\/claim does nothing/] };
