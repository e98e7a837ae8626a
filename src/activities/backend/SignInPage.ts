/*
 * Shows a sign-in sheet as one tab page and connects it to command 12550, which serves for asking,
 * claiming and noting the opening alike. The constructor hands SignInSheet callbacks that read
 * rows and record from BgActivityData and send requests through BGA. While the page is active, the
 * sheet's listeners belong to the page's own `eL`. The page also listens to the same answers and
 * reports its opening once.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { SignInSheet } from '@/activities/shared/signIn/SignInSheet';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { TimeUI } from '@/core/time/TimeUI';
import { view } from '@/engine/ui/view';
import type { ShownBy } from '@/ui/windows/createView';
import { BackendPage } from './BackendPage';

const VIEW = view('huodong_new', 'n_lanmu1');
const SHEET = 1;
/**
 * Goes where a claim sends the row's id and a plain question sends 0, so no row may have this id.
 */
const OPENED = -1;

/** The sign-in of fourteen days. */
export class BgActivity_TabSub_2 extends BackendPage<ShownBy<typeof VIEW>> {
  private readonly sheet: SignInSheet;
  private isMarked = false;

  constructor() {
    const time = {
      page: BgActivityConst.PAGE_1,
      key: TimeUI.TIME_HD_BGACTIVITY_COUNT,
      prefix: gettext('活动倒计时：'),
      isStrict: true,
    };
    super(VIEW, time, false);
    const { BGA } = GameService;
    const page = this._viewComp;
    page.m_board.url = this.picture('n_bg1.png');
    page.m_garland.url = this.picture('n_wa.png');
    this.sheet = new SignInSheet(
      page,
      {
        command: 12550,
        service: () => BGA,
        ask: () => BGA.req12550(0),
        claim: ({ id }) => BGA.req12550(id),
        rows: () => BgActivityData.I.getLd01DataByType(SHEET),
        record: () => BgActivityData.I.get12550(),
        showTime: (field) => this.showTime(field),
        opensFirstDay: true,
        hasButtons: true,
        glow: [1102, 0, 35],
        lastGlow: [1102, 5, 40],
      },
      {
        day: this.picture('n_hd2.png'),
        stamp: this.picture('n_hp2.png'),
        lastDay: this.picture('n_hd3.png'),
        lastStamp: this.picture('n_hp1.png'),
      },
    );
  }

  override initEvent(): void {
    super.initEvent();
    // Each start of the page may report once more.
    this.isMarked = false;
    this.eL.addServicCommand(Cmd.req12550, this.markOpened, GameService.BGA);
    this.eL.include(this.sheet);
  }

  /** The first opening counts, for the page's red point. The answer to it tells the state again. */
  private markOpened({ click }: AnswerOf<12550>): void {
    // The report is answered by 12550 too and so comes back here. If that answer still says click
    // 0, the flag ends the exchange after one report. A missing click becomes NaN, which isn't 0,
    // and sends nothing.
    if (this.isMarked || Number(click) !== 0) return;
    this.isMarked = true;
    GameService.BGA.req12550(OPENED);
  }
}
