/*
 * Builds scenes that show actors of the map outside any map, on a plain ground laid over the page.
 * Each scene makes its actors first and hands them to `lineUp`, which places them, waits for their
 * bodies and answers the function that clears them away. Health bars, buffs, talk and actions are
 * mostly set after that wait, and the scene returns the clearing function to its caller.
 */
import { type Container, Graphics } from 'pixi.js';
import { bossOf, LORDS } from '#content/tables/kit/monsters';
import { hero, monster, pooled, recordOf } from '#test/kit/actors';
import { loadGroup } from '#test/kit/direct';
import { inLanguage, pass, type Scene, until } from '#test/kit/scenes';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { Tween } from '@/engine/Tween';
import { UIWindow } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import type { DragonAction } from '@/scene/objects/DragonAction';
import type { DragonEvent } from '@/scene/objects/DragonEvent';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import { SceneMonster } from '@/scene/objects/SceneMonster';
import type { SceneNpc } from '@/scene/objects/SceneNpc';
import { Info_Scene_Dragon } from '@/scene/records/Info_Scene_Dragon';
import { Info_Scene_Npc } from '@/scene/records/Info_Scene_Npc';

const own = () => ({ owner_id: GConst.myId });
/**
 * Looks and type come from the boss table, so a scene names just the id. `more` is spread last and
 * can override them.
 */
const ofTable = (baseid: number, more = {}) => {
  const { clothtid, type2 } = LocalConfig.mBoss.getMonsterByid(baseid)!;
  return monster({ baseid, clothtid, type2, ...more });
};

/** Stands the actors in rows on a plain ground; answers what takes them away again. */
async function lineUp(rows: readonly (readonly [y: number, actors: readonly Container[]])[]): Promise<() => void> {
  await loadGroup('dixiacheng_fuben');
  const ground = new UIWindow();
  ground.setUISize(1280, 720);
  ground.sortingOrder = App.FUI_LAYER_ALERT;
  ground.addChild(new Graphics().rect(0, 0, 1280, 720).fill('#55684c'));
  ground.show();
  const all = rows.flatMap(([y, actors]) =>
    actors.map((actor, i) => {
      // Spreads a row over the width of 1280 whatever its length: six actors stand from x 177 to x
      // 1162, about 197 apart.
      actor.position.set(Math.round((1280 * (i + 0.9)) / (actors.length + 0.5)), y);
      return ground.addChild(actor);
    }),
  );
  // Only null counts as unfinished. An actor that has no such field gives undefined and doesn't
  // hold up the wait.
  await until(() => all.every((actor) => (actor as DragonMonster)._player !== null), 'all bodies are built');
  await pass(600);
  return () => {
    for (const actor of all) PoolManager.getInstance().recycle(actor);
    ground.dispose();
  };
}

function hurt(actor: SceneMonster, hp: number): void {
  actor.setHp(hp);
  actor.showHp(true);
}

export default {
  lords: () => {
    const rows = [
      [1, 2, 3, 4, 5, 6],
      [7, 8, 9, 10, 11, 12],
    ] as const;
    // Chapters count from 1 but the list of names from 0, so chapter 7 takes `LORDS[6]`.
    const lord = (chapter: number) => ofTable(bossOf(chapter), { name: LORDS[chapter - 1] });
    // The two rows stand at y 330 and y 670.
    return lineUp(rows.map((chapters, i) => [330 + 340 * i, chapters.map(lord)] as const));
  },
  kinds: async () => {
    // The same number picks body and weapon: 18 becomes clothtid 70018 and swordid 71018.
    const party = [1, 2, 18].map((id) => hero({ ...own(), clothtid: 70000 + id, swordid: 71000 + id }));
    const pet = ofTable(91113, own());
    const chest = pooled<DragonEvent>(PoolManager.CDDragonEvent);
    chest.setInit(Object.assign(new Info_Scene_Dragon(), { id: 1, clothtid: 60001 }));
    const npc = pooled<SceneNpc>(PoolManager.CSceneNpc);
    npc.setInfo(
      Object.assign(new Info_Scene_Npc(), {
        clothtid: 4001,
        py_x: 60,
        py_y: 124,
        py_title: 20,
        Name: inLanguage('守灯人', 'Lamp keeper', '守燈人'),
      }),
    );
    const framed = new SceneMonster();
    framed.setIsMe(false);
    framed.setInfo(recordOf(GConst.AVATAR_TYPE_MONSTER, { clothtid: 20001 }));
    const light = pooled<DragonAction>(PoolManager.CDragonAction);
    light.setStyle(21001);
    const enemies = [ofTable(101), ofTable(102, { jingying_1: 5 }), ofTable(110), ofTable(90301)];
    const undo = await lineUp([
      [250, [pet, ...party, chest, npc, framed]],
      [680, [light, ...enemies]],
    ]);
    // The chest, the npc and the light are left out: `hurt` takes a `SceneMonster`.
    for (const actor of [...party, pet, framed, ...enemies]) hurt(actor, 70);
    for (const enemy of enemies) enemy.setdir(6);
    chest.showEventChat(inLanguage('箱子里有什么在动……', 'Something stirs inside the chest...', '箱子裡有什麼在動……'));
    pet.showTalk();
    await pass(900);
    return undo;
  },

  states: async () => {
    // One player is made per entry. The first entry only holds a place, since player 0 gets a
    // state below instead of an action.
    const actions = ['7', '2', '15', '20', '21', '22', '8'];
    const players = actions.map(() => hero({ ...own(), swordid: 71001 }));
    const flags = [1, 2, 21, 13, 15, 16, 19, 20];
    const flagged = flags.map(() => ofTable(91113));
    const buffs = [2, 4, 7, 10, 11];
    const buffed = buffs.map(() => ofTable(102));
    const [alert, enraged, carrier] = [hero(own()), ofTable(103), ofTable(101)];
    const undo = await lineUp([
      [220, players],
      [420, flagged],
      [690, [...buffed, enraged, carrier, alert]],
    ]);
    // The state is a bit mask, and each actor gets a single bit: flag 1 becomes 2, flag 13 becomes
    // 8192.
    for (const [i, actor] of flagged.entries()) actor.updateBuffer(2 ** flags[i]!);
    // Buffs are keyed by their number, here with empty details: the first actor gets `{ 2: {} }`.
    for (const [i, actor] of buffed.entries()) actor.setBuffList({ [buffs[i]!]: {} });
    enraged.setKuangbaoEff(1);
    carrier.setReward({ list: ['210001;500'] });
    players[0]!.updateState(2);
    await pass(1200);
    // Actions start only after the long wait, so that the pause 200 ms later catches them under
    // way and not run out.
    for (const [i, actor] of players.entries()) if (i > 0) actor.playAction(actions[i]!, 2);
    await pass(200);
    for (const actor of players) actor.toPause(true);
    alert.showTanhao(true);
    // Has to follow `showTanhao`, as the child is looked up by its label. Without its tweens the
    // mark holds still for the picture.
    Tween.removeTweens(alert.getChildByLabel('tanhao')!);
    return undo;
  },
} satisfies Record<string, Scene>;
