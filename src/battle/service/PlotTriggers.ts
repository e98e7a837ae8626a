import { GConst } from '@/core/const/GConst';
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import { moduleLoader, openModule } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameSceneManager } from '@/scene/GameSceneManager';

/** Shares of health at which plots start: of the map story and the campaign's boss, and of the first monster. */
const HALF = 0.5;
const FIRST_MONSTER_SHARE = 0.7;
const BOSS_PLOT = 11001;
const FIRST_MONSTER_PLOT = 5501;

const log = (...parts: unknown[]) => console.log('= > [_BattleService]', ...parts);

/** Starts the newcomer plots that wait for a monster's health to fall. */
export class PlotTriggers {
  /** The monster whose plot was last started. */
  private bossJqDic: number | null = null;

  onHealth(id: number, share: number): void {
    if (WebParamInfo.VERTYPE_XINSHOU) {
      if (share <= HALF && use('MapStoryManager').isAct_hp) use('StoryItemStore').I.checkFight();
    } else if (use('ZYEvent').IS_XINSHOU) {
      const label = GameSceneManager.getMonster(id)?.getInfo()?.bl;
      if (label === 'boss1') this.onBoss(id, share);
      else if (label === 'guai1' && share <= FIRST_MONSTER_SHARE) this.onFirstMonster(id);
    }
  }

  private onBoss(id: number, share: number): void {
    if (this.bossJqDic === id) {
      if (share > HALF) this.bossJqDic = null;
    } else if (share <= HALF && !this.mustWait()) {
      this.start(id, BOSS_PLOT);
    }
  }

  private onFirstMonster(id: number): void {
    if (this.mustWait()) return;
    if (GConst.IS_YINDAO) log(`引导进行中 , 暂缓${FIRST_MONSTER_PLOT}`);
    else if (this.bossJqDic !== id) this.start(id, FIRST_MONSTER_PLOT);
  }

  /** Whether the plot can't start now. The next hit tries again. */
  private mustWait(): boolean {
    if (!GConst.CC_1423_FLAG) log('时停中 , 延后战役剧情');
    else if (moduleLoader().isGuideing()) log('正在引导中 , 延后战役剧情');
    else return false;
    return true;
  }

  private start(id: number, plot: number): void {
    this.bossJqDic = id;
    log('战役剧情 ', plot);
    openModule('juqing_zhanyi', plot);
  }
}
