/*
 * Shows the festival sign-in in two boxes through one `SignInSheet`. Both use the same command,
 * rows and record, so a day signed in one box counts in the other. A box adds only its package,
 * the activity whose end is counted down, the text for the total and, if wanted, a limit of days.
 * The sheet is made in `initComp` and takes part in the panel's events from `initEvent` on.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { type DayRow, SignInSheet, writeDaysLeft } from '@/activities/shared/signIn/SignInSheet';
import { GameService } from '@/core/services/GameService';
import type { ViewClass } from '@/engine/ui';
import { view } from '@/engine/ui/view';
import type { cacheCDN } from '@/res/loaders/cacheCDN';
import type { ShownBy } from '@/ui/windows/createView';
import { BoxPanel } from '../BoxPanel';
import { ChunJieBoxData } from '../ChunJieBoxData';

const LOOK = view('chunjiehuodong', 'n_lanmu1');
type Look = ShownBy<typeof LOOK>;

interface Box {
  pack: 'chunjiehuodong' | 'yuandanhuodong';
  /** Ends with that activity of the server's list. */
  activity: number;
  /**
   * May be left out, in which case the sheet receives undefined for it.
   */
  mostDays?: number;
  total: string;
}

const ASK = 0;
const GLOW = [1102, 5, 54] as const;

/** The sign-in of the festivals: one sheet, which two boxes show. */
class SignInPanel extends BoxPanel<Look> {
  private sheet!: SignInSheet;

  constructor(
    art: cacheCDN,
    private readonly box: Box,
  ) {
    // The cast treats both `n_lanmu1` layouts like the one of `chunjiehuodong`, so a change to the
    // parts of one has to be made in the other too.
    super(view(box.pack, 'n_lanmu1') as ViewClass<Look>, art);
  }

  protected initComp(page: Look): void {
    const { art, box } = this;
    const { BGA } = GameService;
    page.m_board.url = art.markUrl('n_bg1.png');
    page.m_garland.url = art.markUrl('n_wa.png');
    this.sheet = new SignInSheet(
      page,
      {
        command: 13111,
        service: () => BGA,
        ask: () => BGA.req13111(ASK),
        // The same request asks and claims. 0 is taken by `ASK`, so days are sent counting from 1:
        // the first row, index 0, sends 1.
        claim: (_, index) => BGA.req13111(index + 1),
        rows: () => ChunJieBoxData.I.ld01DataArr as readonly DayRow[],
        record: () => ChunJieBoxData.I.get13111(),
        // Looked up at each call, so a changed end is picked up. The end is in seconds and is
        // passed on in milliseconds; without the activity it is 0.
        showTime: (field) => writeDaysLeft(field, (BgActivityData.I.get2037_byid(box.activity)?.end ?? 0) * 1000),
        total: box.total,
        mostDays: box.mostDays,
        listsAll: true,
        opensFirstDay: true,
        claimsMissing: true,
        grandPicture: ({ png }) => art.markUrl(`${png}.png`),
        glow: GLOW,
        lastGlow: GLOW,
      },
      {
        day: art.markUrl('n_hd2.png'),
        stamp: art.markUrl('n_hp2.png'),
        lastDay: art.markUrl('n_hd3.png'),
        lastStamp: art.markUrl('n_hp1.png'),
      },
    );
  }

  override initEvent(): void {
    super.initEvent();
    // Needs the sheet that `initComp` creates.
    this.eL.include(this.sheet);
  }
}

export class ChunJieBoxSignIn_Sub extends SignInPanel {
  constructor(art: cacheCDN) {
    super(art, {
      pack: 'chunjiehuodong',
      activity: 1002,
      mostDays: 14,
      total: '已累计签到[color=#f9bf66]{0}[/color]天',
    });
  }
}

export class HuoDongBox_SignInSub extends SignInPanel {
  constructor(art: cacheCDN) {
    // Counts down to another activity than the spring box and sets no `mostDays`.
    super(art, { pack: 'yuandanhuodong', activity: 3001, total: '已累计签到[color=#e2481e]{0}[/color]天' });
  }
}
