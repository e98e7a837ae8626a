/*
 * Tells the player that the connection has been lost for too long, and requests the end of the run
 * that suits its state. The confirm button and the close button do the same, so neither of them
 * leads back into the dungeon.
 */
import { DungeonsRule } from '@/config/rules/DungeonsRule';
import { GConst } from '@/core/const/GConst';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { needUIPackage } from '@/core/uiPackages';
import type { TouchInfo } from '@/engine/stage';
import { view } from '@/engine/ui';
import { placePanel } from '@/ui/dialogs/placePanel';
import type { ShownBy } from '@/ui/windows/createView';
import { TipBase } from '@/ui/windows/TipBase';
import { isBossBeaten } from '../hud/hudView';

const VIEW = view('Tips', 'tip_duan');
const BOSS_MAPS: readonly number[] = [DungeonsRule.TYPE_MAP_BOSS, DungeonsRule.TYPE_MAP_WuGuang_BOSS];

/** The player was away for longer than the server keeps a run; the only way on is its settlement. */
export class OfflineTip extends TipBase {
  private readonly panel: ShownBy<typeof VIEW>;

  constructor() {
    super();
    needUIPackage(VIEW.packageName);
    this.panel = this.tip_bg.addChild(VIEW.createInstance());
    placePanel(this.panel);
    const { m_n19: paper, m_n5: message, m_n17: button } = this.panel;
    paper.url = this.loadUIPng('common', 'ty_bj');
    message.text = gettext('地下城离线已超过最大重连时间（两小时）\n您已与服务器断开链接');
    button.text = gettext('确定');
  }

  override initEvent(): void {
    super.initEvent();
    for (const button of [this.panel.m_n17, this.panel.m_btn_close]) this.eL.addClick(button, this.endRun);
  }

  override closeWindow(): void {
    this.stopEvent();
  }

  private endRun(touch: TouchInfo): void {
    touch.stopPropagation();
    const { copy, endless, scene } = GameService;
    // What has been achieved decides the request: a beaten boss on a boss map, then a cleared
    // layer of the endless mode, and for everything else the same request that giving up sends.
    // The boss alone isn't enough, the map type has to fit as well.
    if (BOSS_MAPS.includes(scene.mapType) && isBossBeaten()) copy.req12313();
    else if (scene.mapType === DungeonsRule.TYPE_MAP_Endless && GConst.ENDLESS_CLEAR) endless.reqExit();
    else copy.req12317();
  }
}
