/*
 * Keeps a countdown, counters and a list of skill icons up to date from two server answers. One
 * sets the counters and starts the countdown, which then runs locally; the other redraws the icons
 * and, when a new offer is flagged, opens the selection window. A tapped icon opens an explanation
 * beside the panel. Both windows are made on first use and kept until destroy.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { atEachSize, UIRoot, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { SkinWindow } from '@/ui/windows/SkinWindow';
import { counterText, periodText, SKILL_ICONS } from './skillTexts';
import { ZTJnExplainWindow } from './ZTJnExplainWindow';
import { ZTJnSelectWindow } from './ZTJnSelectWindow';

const VIEW = view('common', 'list_zxj');
const ICON = view('common', 'zxj_icon');
const TOP = 168;
/** How far above the middle of a skill's icon its explanation begins. */
const EXPLANATION_RISE = 20;
const SECOND = 1000;

/** A part of the HUD at its right edge: the time left, the three counters, and the campaign skills chosen so far. */
export class ZTJnPanel extends SkinWindow<ShownBy<typeof VIEW>> {
  private secondsLeft = 0;
  private selection: ZTJnSelectWindow | null = null;
  private explanation: ZTJnExplainWindow | null = null;
  private readonly skills = new BoundList<number, ShownBy<typeof ICON>>(this._viewComp.m_list, ICON, this, {
    draw: (id, item) => {
      const skill = LocalConfig.zhengzhan_jn[id];
      item.m_icon.url = skill ? this.loadUIPng(SKILL_ICONS, `jn_${skill.skill_icon}`) : '';
    },
    tap: this.explain,
  });

  constructor() {
    super(VIEW.createInstance());
    this.contentPane = this._viewComp;
    atEachSize(this, () => this.setXY(UIRoot.inst.width - this.width, TOP));
  }

  override initEvent(): void {
    super.initEvent();
    const { copy } = GameService;
    this.eL.addServicCommand(Cmd.reqZXGInfl, this.get11801, copy);
    this.eL.addServicCommand(Cmd.reqZTJN, this.get11803, copy);
    copy.reqZXGInfl(0);
    // Draws the skills from the ztjnInfo already held, if there is one; later answers come through
    // the same method.
    this.get11803();
  }

  removeEvent(): void {
    this.stopEvent();
  }

  override destroy(): void {
    this.selection?.destroy();
    this.explanation?.dispose();
    this.dispose();
  }

  get11801({ time, bs, yc, bx }: AnswerOf<11801>): void {
    const comp = this._viewComp;
    const remaining = Number(time) - GameService.getServerTime();
    if (remaining > 0) {
      // The difference is in milliseconds, and a part of a second is dropped: 90,500 left give 90.
      this.showTime(Math.floor(remaining / SECOND));
      this.eL.every(SECOND, this.tick);
    }
    comp.m_txt_bs.text = counterText(bs);
    comp.m_txt_yc.text = counterText(yc);
    comp.m_txt_bx.text = counterText(bx);
  }

  get11803(): void {
    const info = GameService.copy.ztjnInfo;
    if (!info) return;
    this.skills.show(Object.values(info.choice ?? {}).map(Number));
    // The icons are redrawn in either case, but the selection opens only when new is 1.
    if (Number(info.new) !== 1) return;
    this.selection ??= new ZTJnSelectWindow();
    this.selection.initModule(info.rand);
    this.selection.open();
  }

  private tick(): void {
    this.showTime(Math.max(0, this.secondsLeft - 1));
    // From 1 the tick shows 0 and cancels itself, so the text stays at zero.
    if (this.secondsLeft === 0) this.eL.cancel(this.tick);
  }

  private showTime(seconds: number): void {
    this.secondsLeft = seconds;
    this._viewComp.m_txt_time.text = periodText(seconds);
  }

  private explain(id: number, item: ShownBy<typeof ICON>): void {
    if (!id) return;
    const tip = (this.explanation ??= new ZTJnExplainWindow());
    tip.initModule(id);
    tip.initEvent();
    // Puts the explanation against the panel's left edge: with a UI width of 1280, a tip of 300
    // and a panel of 100, x is 880, so the tip ends at 1180, where the panel begins.
    tip.setXY(
      UIRoot.inst.width - tip.width - this.width,
      TOP + item.height / 2 + this.skills.list.y - EXPLANATION_RISE,
    );
    tip.show();
  }
}
