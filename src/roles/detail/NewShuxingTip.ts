/*
 * Shows a grid of damage factors, each as a coloured cell with a percentage, and marks the given
 * element above it. The caller passes the element and an optional note through setData, while
 * opening the window sends the pause request and turns on the blur. A click on the window's view
 * closes it through the module loader.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { BoundList, tipBase_blurMsg } from '@/ui/widgets';
import { PopUpWin, type ShownBy } from '@/ui/windows';

const VIEW = view('common', 'ty_shuxing');
const CELL = view('common', 'element_factor');
const ELEMENTS = 8;
/** The type of the request that pauses the battle while the window is open. */
const PAUSE = 1;
/** By factor, in ten-thousandths. */
const COLORS: Readonly<Record<number, string>> = { 5000: '#3ee865', 10000: '#e1e1e1', 15000: '#f12b4f' };
const OTHER_COLOR = '#f4cf7c';

/** The damage factors between the elements, with one element marked. */
export class NewShuxingTip extends PopUpWin<ShownBy<typeof VIEW>> {
  private readonly factors = new BoundList<number, ShownBy<typeof CELL>>(this._viewComp.m_list, CELL, this, {
    // A factor of 15000 reads 150% and takes its colour from the table; a factor without an entry
    // there, such as 12000, takes OTHER_COLOR.
    draw: (factor, { m_n0: shape, m_n1: caption }) => {
      shape.color = COLORS[factor] ?? OTHER_COLOR;
      caption.text = `${factor / 100}%`;
    },
  });

  constructor() {
    super(VIEW);
    this._isUseOpenEffect = false;
    this._viewComp.m_mengban.url = this.loadUIPng('chongwuxitong', 'mengban');
  }

  setData(element: unknown, note = ''): void {
    // Children are named from att_1 to att_8. A value that does not convert to one of these
    // numbers hides all eight.
    for (let one = 1; one <= ELEMENTS; one++) this._viewComp.getChild(`att_${one}`)!.visible = one === Number(element);
    this.factors.show(LocalConfig.mRole.getShuxingArr().map(Number));
    this._viewComp.m_n54.text = StringUtil.replaceAll(note);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, () => moduleLoader().hideNewAttribute());
    this.eL.atStop(() => tipBase_blurMsg.I.viewMain());
    this.showBlur(true);
    GameService.copy.req1423(PAUSE, '打开属性窗口');
    this.pauseAgain('打开属性窗口');
  }
}
