/*
 * Shows the monster just caught, with its name and a pooled figure, and holds the battle paused
 * meanwhile. initEvent writes a default name, requests the pause and registers the clean-up;
 * setData then fills in the real monster. It has to come after initEvent, which would otherwise
 * overwrite the name. A tap runs hideTip, which ends the scope and tells the battle service.
 */
import { AvatarCons } from '@/core/geometry/AvatarCons';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { PoolManager } from '@/res/pools/PoolManager';
import { GameSceneManager } from '@/scene/GameSceneManager';
import type { DragonMonster } from '@/scene/objects/DragonMonster';
import type { ShownBy } from '@/ui/windows/createView';
import { Pause } from '../../hud/BattlePause';
import { CaptureWindow } from './CaptureWindow';
import { FACE_SIGN } from './captureRules';
import { giveBack, takeFigure } from './captureScene';

const VIEW = view('dixiacheng_fuben', 'buhuoqiu_result');
const FEET_BELOW_CENTRE = 30;

/** Names the monster that was caught in the scene. The battle waits until a tap closes it. */
export class BuhuoResult_Tip extends CaptureWindow<ShownBy<typeof VIEW>> {
  private monsterObj: DragonMonster | null = null;

  constructor() {
    super(VIEW);
    this._viewComp.m_img_2.url = this.getUIPng('img_2');
  }

  override initEvent(): void {
    super.initEvent();
    this.showName(gettext('鬼神之灵魄'));
    this.eL.addClick(this, this.hideTip);
    GameService.copy.req1423(Pause.window, '打开捕获结果');
    // Resuming is tied to the scope's end and not to the tap, so the pause is also lifted when the
    // window is stopped some other way.
    this.eL.atStop(() => {
      GameService.copy.req1423(Pause.resume, '关闭捕获结果');
      this.monsterObj = giveBack(this.monsterObj);
    });
  }

  setData(monsterId: number): void {
    if (this.disposed) return;
    const info = GameSceneManager.getMonster(monsterId)?.getInfo();
    // A monster that has already left the scene leaves the default name and no figure; the window
    // stays open until tapped.
    if (!info) {
      projUtils.showTip(gettext('等待抓捕的怪物已经嘎了 ') + FACE_SIGN);
      return;
    }
    GameSceneManager.getPlayer()?.playAction(AvatarCons.ACTION_IDLE);
    this.showName(info.Name ?? '');
    // A figure already held is kept, so calling setData again changes the name but takes no second
    // figure from the pool.
    this.monsterObj ??= takeFigure(PoolManager.CDBMONSTER, info.clothtid, this._viewComp.m_gw_1);
    this.monsterObj.position.set(this.centerX, this.centerY + FEET_BELOW_CENTRE);
  }

  hideTip(): void {
    this.stopEvent();
    this.hide();
    GameService.battle.notifyService(1681);
  }

  private showName(name: string): void {
    this._viewComp.m_n5.text = gettext('成功获得[color=#81ff49]{0}[/color]的契约书！', [name]);
  }
}
