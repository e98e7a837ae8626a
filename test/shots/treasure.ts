/*
 * Scenes of what waits in a dungeon: chest, mimic, thief and the list of bosses. Each enters a
 * floor, places or finds its target, changes monsters where needed and then pursues the target by
 * its id. The waits between steps let animations reach the point that `moment` names, and
 * `leaveDungeon` is handed back to end the run.
 */
import { GameSceneManager } from '@/scene/GameSceneManager';
import { leaveDungeon } from '../kit/dungeon';
import { enterWithHud } from '../kit/dungeonHud';
import { given, moment, pass, type Scene, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';
import { enterWardedFloor, placeTreasure, pursue } from '../kit/treasure';

/** Until the map's name has faded. */
const BANNER = 2500;

export default {
  async chests() {
    await enterWithHud();
    const chest = await placeTreasure('chest');
    await pass(BANNER);
    moment('closed');
    await pursue(chest);
    await pass(800);
    moment('open');
    await pass(1700);
    moment('loot');
    return leaveDungeon;
  },
  async mimic() {
    await enterWithHud();
    const mimic = await placeTreasure('mimic');
    await pass(BANNER);
    // Twentyfold life lets the mimic outlast the 2300 ms that follow the pursuit.
    await given('dungeon.toughen', 20);
    await pursue(mimic);
    await pass(800);
    moment('unmasked');
    await pass(1500);
    return leaveDungeon;
  },
  async thief() {
    await enterWithHud();
    const id = await placeTreasure('thief');
    await pass(BANNER);
    moment('asleep');
    await pursue(id, () => GameSceneManager.getMonster(id)!.getInfo()!.type3_action);
    await pass(1200);
    return leaveDungeon;
  },
  async bossList() {
    await enterWardedFloor();
    await given('dungeon.fight', 'boss');
    await given('dungeon.win');
    await pass(1000);
    await tap('BossListPanel/list/n3/#1/n3');
    moment('list');
    // Must come before the wound, because toughening also fills the life up again.
    await given('dungeon.toughen', 20);
    await pursue(await given<number>('dungeon.boss'));
    // Leaves 30 percent, so a boss at full life loses 0.7 of it. Only enemies of a running fight
    // are wounded, hence after the pursuit.
    await given('dungeon.wound', 0.3);
    await until(() => find('BossHpPanel'), 'the boss bar shows');
    await pass(800);
    return leaveDungeon;
  },
} satisfies Record<string, Scene>;
