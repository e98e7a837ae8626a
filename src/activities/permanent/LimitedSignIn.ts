import { type SignInProfile, SignInSheet, writeDaysLeft } from '@/activities/shared/signIn/SignInSheet';
import { toStamp } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { LazyPage, type ShownBy } from '@/ui/windows';

const FIRST = view('changzhuhuodong', 'huodong6');
const SECOND = view('changzhuhuodong', 'huodong7');

/** What differs between the two limited sign-ins; pictures are given with their folder. */
interface Looks {
  activity: number;
  ground: readonly [folder: string, file: string];
  /** Ground and stamp of a day, and of the last one. */
  pictures: readonly (readonly [folder: string, file: string])[];
  /** Where the picture of the grand prize lies. */
  prizes: string;
}

/** Fourteen days of an event with a reward each. */
abstract class LimitedSignIn extends LazyPage<ShownBy<typeof FIRST>> {
  private sheet!: SignInSheet;
  private own: AnswerOf<12533> | null = null;

  constructor(
    source: typeof FIRST,
    private readonly looks: Looks,
  ) {
    super(source);
  }

  protected initComp(panel: ShownBy<typeof FIRST>): void {
    const { xshd } = GameService;
    const { activity, ground, pictures, prizes } = this.looks;
    const [day, stamp, lastDay, lastStamp] = pictures.map(([folder, file]) => this.skin(folder, file)) as [
      string,
      string,
      string,
      string,
    ];
    panel.m_ground.url = this.skin(...ground);
    const profile: SignInProfile = {
      command: 12533,
      service: () => xshd,
      ask: () => xshd.req12533(0),
      // The server knows the days by their place.
      claim: (_row, index) => xshd.req12533(index + 1),
      rows: () => LocalConfig.mTemporaryActivity.getLd01DataByType(activity) ?? [],
      record: () => this.record(),
      showTime: (field) =>
        writeDaysLeft(field, toStamp(LocalConfig.mTemporaryActivity.getLd02DataById(activity)?.jsdate)),
      opensFirstDay: true,
      grandPicture: (row) => this.skin(prizes, `${row.png}.png`),
      glow: [1102, -10, -25],
      lastGlow: [1103, -5, -7],
    };
    this.sheet = new SignInSheet(panel, profile, { day, stamp, lastDay, lastStamp });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.sheet);
  }

  /** Keeps this event's record when the next event begins under the open window: its days have other prizes. */
  private record(): AnswerOf<12533> | null {
    const told = GameService.xshd.get12533;
    const { activity } = this.looks;
    if (Number(told?.ld14days_02_type || activity) === activity) this.own = told;
    return this.own;
  }
}

export class ResidentWin_6 extends LimitedSignIn {
  constructor() {
    super(FIRST, {
      activity: 1,
      ground: ['xinshouhuodong', 'bgm4.png'],
      pictures: [
        ['xinshouhuodong', 'ndt1.png'],
        ['xinshouhuodong', 'ndt2.png'],
        ['xinshouhuodong', 'img_14lqan.png'],
        ['xinshouhuodong', 'img_14ylq.png'],
      ],
      prizes: 'xinshouhuodong',
    });
  }
}

export class ResidentWin_7 extends LimitedSignIn {
  constructor() {
    super(SECOND as never, {
      activity: 2,
      ground: ['changzhuhuodong', 'bgm7_1.png'],
      pictures: [
        ['changzhuhuodong', 'ndt1.png'],
        ['changzhuhuodong', 'ndt2.png'],
        ['changzhuhuodong', 'img_14lq3.png'],
        ['changzhuhuodong', 'big4.png'],
      ],
      prizes: 'changzhuhuodong',
    });
  }
}
