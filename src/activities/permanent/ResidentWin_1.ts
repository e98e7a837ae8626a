import { LocalConfig } from '@/config/archive/LocalConfig';
import type { GoalRow } from '@/config/tables/newActiveConfig';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { LazyPage, type ShownBy } from '@/ui/windows';

const PAGE = view('changzhuhuodong', 'huodong1');
const CELL = view('changzhuhuodong', 'signDay');
type Cell = ShownBy<typeof CELL>;

const DAYS = 30;
const [ASK, SIGN] = [0, 1];
const AUTOMATIC = 400;
const MINUTE = 60_000;
const STAMP = { effect: 7080, x: -142, y: -140, ms: 1000, scale: 20_000 };
const LIGHT = { effect: 7081, ms: 1500, scale: 20_000 };
/** The stamps in the detail panel: signed, still to come, today. */
const Status = { SIGNED: 'x1.png', LATER: 'x2.png', TODAY: 'x3.png' } as const;

/** The daily sign-in: a calendar of thirty days that signs the player in by itself. */
export class ResidentWin_1 extends LazyPage<ShownBy<typeof PAGE>> {
  private days!: BoundList<GoalRow | undefined, Cell>;
  /** The cell of today, or of the last day signed in on. */
  private loginDay = 0;
  private isOpen = false;
  private isFirst = true;
  /** The page signs in once, however often it is shown. */
  private hasSigned = false;
  private isStamping = false;
  private selected = 0;

  constructor() {
    super(PAGE);
  }

  protected initComp(panel: ShownBy<typeof PAGE>): void {
    panel.m_bgm4.url = this.picture('bgm4.png');
    panel.m_clock.url = this.skin('common', 'img_time.png');
    this.readState();
    this.days = new BoundList<GoalRow | undefined, Cell>(panel.m_n8, CELL, this, {
      draw: this.drawDay,
      tap: this.select,
    });
    const rows = LocalConfig.mXSHD.getczhd_1();
    this.days.show(Array.from({ length: DAYS }, (_, i) => rows[i]));
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12403, this.takeState, GameService.xshd);
    // The gift under the reward looks like its button.
    for (const part of [this.view.m_icon, this.view.m_x1]) this.eL.addClick(part, this.tapReward);
    this.eL.onReconnect(() => GameService.xshd.req12403(ASK));
    // Completes an interrupted stamp, so that the sign-in is still sent.
    this.eL.atStop(() => this.endStamp());
    this.showNotice();
    this.eL.every(MINUTE, this.showNotice);
    this.redraw();
    // A player who leaves the page before signs in with the reward's button.
    if (this.isFirst) this.eL.after(AUTOMATIC, this.sign);
    this.isFirst = false;
  }

  private picture(file: string): string {
    return this.skin('changzhuhuodong', file);
  }

  private showNotice(): void {
    const now = new Date(GameService.getServerTime());
    const minutes = 24 * 60 - (60 * now.getHours() + now.getMinutes());
    this.view.m_notice.text = this.isOpen
      ? gettext('当前奖励可领取')
      : gettext('{0}时{1}分后可签到', [Math.floor(minutes / 60), minutes % 60]);
  }

  private itemOf(index: number): readonly [entry: number, num: number] {
    const [entry = 0, num = 0] = (giftItems(this.days.items[index]?.gift)[0] ?? '').split(';').map(Number);
    return [entry, num];
  }

  private drawDay(row: GoalRow | undefined, cell: Cell, index: number): void {
    const [entry, num] = this.itemOf(index);
    cell.m_d1.url = this.picture(index === this.loginDay ? 'd2.png' : 'd1.png');
    cell.m_img_s.url = this.picture('img_s.png');
    cell.m_img_g.url = this.picture('img_g.png');
    cell.m_n3.text = row ? String(row.id) : '';
    cell.m_n7.text = num ? String(num) : '';
    cell.m_icon.url = LocalConfig.getItemLInfo(entry)?.getIconUrl_110() ?? '';
    cell.m_n6.visible = index < this.loginDay || (index === this.loginDay && !this.isOpen);
    cell.m_img_g.visible = index === this.selected;
    if (!row) return;
    if (!entry) {
      use('SystemAlert').showTip(gettext('签到 renderListItem 显示异常'));
      console.error('czhd_1', row.id, row.gift);
    }
  }

  private redraw(): void {
    this.days.show();
    const key = 'sign_day';
    this.eL.removeEffect(key);
    const cell = this.days.rowAt(this.selected);
    if (cell) this.eL.loopEffect(cell, LIGHT.effect, 0, 0, key, LIGHT.ms, LIGHT.scale);
    this.showDetails();
  }

  private showDetails(): void {
    const { m_iconPicture, m_n5, m_n6, m_x1 } = this.view;
    const [entry, num] = this.itemOf(this.selected);
    const item = LocalConfig.getItemLInfo(entry);
    m_n5.text = item?.htmlName ?? '';
    m_n6.text = item ? String(num) : '';
    m_iconPicture.url = item?.getIconUrl_110() ?? '';
    const isToday = this.selected === this.loginDay;
    const status = isToday && this.isOpen ? Status.TODAY : this.selected > this.loginDay ? Status.LATER : Status.SIGNED;
    m_x1.url = this.picture(item ? status : Status.SIGNED);
  }

  private select(_row: GoalRow | undefined, _cell: Cell, index: number): void {
    this.selected = index;
    this.redraw();
  }

  /** Stamps today's cell, and then tells the server. */
  private sign(): void {
    if (this.hasSigned || !this.isOpen) return;
    this.hasSigned = this.isStamping = true;
    this.selected = this.loginDay;
    this.redraw();
    const cell = this.days.rowAt(this.loginDay);
    if (!cell) {
      this.endStamp();
      return;
    }
    const { effect, x, y, ms, scale } = STAMP;
    use('EffectManager').playOneUIEffect(cell, effect, x, y, ms, scale);
    cell.m_t0.play({ onEnd: () => this.endStamp() });
  }

  private endStamp(): void {
    if (!this.isStamping) return;
    this.isStamping = false;
    GameService.xshd.req12403(SIGN);
  }

  private tapReward(): void {
    if (this.isOpen && !this.hasSigned) {
      this.sign();
      return;
    }
    const [entry, num] = this.itemOf(this.selected);
    if (entry) explain({ entry, num });
  }

  private takeState(): void {
    this.readState();
    // Allows another sign-in: the request may have been lost with the connection, or a new day has begun.
    if (this.isOpen && !this.isStamping) this.hasSigned = false;
    this.showNotice();
    this.redraw();
  }

  /** Today's cell comes after the last one signed; after the thirtieth a new cycle begins. */
  private readState(): void {
    const { day = 0, state = 1 } = GameService.xshd.get12403 ?? {};
    this.isOpen = Number(state) === 0;
    const today = Number(day) - 1 + Number(this.isOpen);
    this.loginDay = today >= DAYS ? 0 : Math.max(0, today);
    this.selected = this.loginDay;
  }
}
