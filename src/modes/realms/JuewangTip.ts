/*
 * Shows the current despair echo and lets two buttons ask the copy service for a higher or lower
 * one. A tap changes nothing on screen by itself: the window redraws when message 12300 arrives,
 * from the id that the service holds then.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';

const VIEW = view('juewang', 'main');
const Step = { lower: 0, raise: 1 } as const;

/** The dungeon's despair echo, which the player can raise and lower. */
export class JuewangTip extends GameWindowE<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW);
    this.packageName = 'juewang';
    this.viewComp().m_bg1.url = this.getUIPng('bg1');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: panel } = this;
    const { copy } = GameService;
    eL.addClick(panel.m_btn_plus, () => copy.req12301(Step.raise));
    eL.addClick(panel.m_btn_minus, () => copy.req12301(Step.lower));
    eL.addClick(panel.m_btn_close, this.closeWindow);
    eL.addServicCommand(Cmd[12300], this.redraw, copy);
    // Draws the id already known, without waiting for a message.
    this.redraw();
  }

  private redraw(): void {
    const { huixiang_id: id } = GameService.copy;
    const row = LocalConfig.mCopy.getJwhxByid(id);
    // An id without a row leaves the previous content standing.
    if (!row) return;
    const { m_level, m_txt, m_ground, m_sign } = this._viewComp;
    m_level.text = String(row.level);
    m_txt.text = row.txt;
    // Id 3 takes the pictures "bg03" and "3".
    m_ground.url = this.getUIPng(`bg0${id}`);
    m_sign.url = this.getUIPng(String(id));
  }
}
