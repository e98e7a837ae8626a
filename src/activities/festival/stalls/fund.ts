/*
 * Shows the festival fund as a pass page in three boxes. `fund` puts together a whole profile from
 * a set of tables, the art and a countdown text, and each page gives one to `showPass` in
 * `initEvent`. Command, claim, record and tasks are the same for all, so the boxes show the same
 * progress; the definition and the levels depend on the tables. `BorrowedFund` also swaps the
 * profile used for the offer and adjusts the one for the task list.
 */
import { BgActivityData } from '@/activities/shared/BgActivityData';
import type { FundLevelRow, FundRow } from '@/activities/shared/backendRows';
import type { PassProfile } from '@/activities/shared/trackPass/passProfile';
import { type PassLooks, TrackPassPage } from '@/activities/shared/trackPass/TrackPassPage';
import { toParts } from '@/config/archive/cells';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { ChunJieBoxData } from '../ChunJieBoxData';
import { ChunJieHuoBiData } from '../ChunJieHuoBiData';

/** The fund of the festivals: one pass with one state, which three boxes show. */

const FUND = 1;
const RULES = 251;
const TRACKS = 2;
const SPRING_FESTIVAL = 1002;
const NEW_YEAR_FUND = 3006;

interface Tables {
  definition(): FundRow | undefined;
  levels(): readonly FundLevelRow[];
}
const FESTIVAL: Tables = {
  definition: () => ChunJieBoxData.I.get_hd_tyzl_ById(FUND),
  levels: () => ChunJieBoxData.I.get_ht_cjhd_zl01_02_Arr(),
};
const CLASSIC: Tables = {
  definition: () => BgActivityData.I.get_ht_ydhd_zl01_01_ById(FUND),
  levels: () => BgActivityData.I.get_ht_ydhd_zl01_02_Arr(),
};

/**
 * Gives back a function, so the end is looked up at each call and not fixed when the profile is
 * built. Seconds become milliseconds: 1700 gives 1700000. An activity that is not in the list
 * gives 0.
 */
const endOf = (activity: number) => () => (Number(BgActivityData.I.get2037_byid(activity)?.end) || 0) * 1000;

/**
 * Definition, levels and tasks are read once, while the profile is built; `record` and `end` are
 * read whenever they are called. The tables must therefore be loaded before this runs.
 */
function fund(art: cacheCDN, tables: Tables, countdown: string): PassProfile {
  const definition = tables.definition();
  // Each entry pairs a track with a payment id: '1;501|2;502' becomes [[1, 501], [2, 502]]. Tracks
  // count from 1, which is why the list of tracks below asks for `i + 1`. A track without an entry
  // gets 0.
  const payIds = toParts(definition?.payid, '|').map((entry) => entry.split(';').map(Number));
  const payIdOf = (track: number) => payIds.find(([one]) => one === track)?.[1] ?? 0;
  const { BGA } = GameService;
  const picture = (file: string) => art.markUrl(`${file}.png`);
  return {
    command: 13112,
    service: () => BGA,
    ask: () => BGA.req13112(),
    claim: () => BGA.req13113(FUND),
    // Undefined until a record with an entry for this fund is there.
    record: () => ChunJieBoxData.I.get13112()?.list?.[FUND],
    end: endOf(SPRING_FESTIVAL),
    countdown,
    levels: tables.levels(),
    tasks: ChunJieBoxData.I.get_ht_cjhd_zl01_03_Arr(),
    tracks: toParts(definition?.zlname, '|')
      .slice(0, TRACKS)
      .map((name, i) => ({ name, icon: picture(`level${i + 1}`), payId: payIdOf(i + 1) })),
    rules: RULES,
    token: ChunJieHuoBiData.CHUNJIEJIJIN,
    tasksTitle: gettext('活动任务'),
    offerTitle: gettext('建造令购买'),
    previewText: '{0}级可领',
    light: 0,
    pictures: {
      ground: picture('bgm9'),
      heads: picture('nbg1_1'),
      rung: picture('nbg3'),
      preview: picture('nbg2'),
      lock: picture('level0'),
      tasks: picture('nbg4'),
      task: picture('nbg6'),
      offer: picture('nbg5'),
    },
  };
}

type Pack = 'chunjiehuodong' | 'huanghunbaoxiang' | 'yuandanhuodong';
/**
 * The page and its track heads come from the box's own package. The dialogs can't come from
 * 'huanghunbaoxiang', which the type rules out.
 */
const looks = (page: Pack, dialogs: Exclude<Pack, 'huanghunbaoxiang'>): PassLooks => ({
  page: view(page, 'huodong8'),
  track: view(page, 'trackHead2'),
  tasks: view(dialogs, 'huodong8_ty_1'),
  task: view(dialogs, 'task'),
  offer: view(dialogs, 'huodong8_ty_2'),
});

const SHOP_CLOSES = '商店关闭倒计时：';
const CLOSES = '关闭倒计时：';

/** The fund in the box of the spring festival. */
export class ChunJieJiJIn_Sub extends TrackPassPage {
  constructor(private readonly art: cacheCDN) {
    super(looks('chunjiehuodong', 'chunjiehuodong'));
  }

  override initEvent(): void {
    super.initEvent();
    this.showPass(fund(this.art, FESTIVAL, gettext(SHOP_CLOSES)));
  }
}

/** The fund elsewhere. Its tasks have an end of their own, and its offer is always that of the spring festival. */
class BorrowedFund extends TrackPassPage {
  constructor(
    private readonly art: cacheCDN,
    pack: Pack,
    private readonly tables: Tables,
  ) {
    super(looks(pack, 'yuandanhuodong'));
  }

  override initEvent(): void {
    super.initEvent();
    this.showPass(fund(this.art, this.tables, gettext(CLOSES)));
  }

  /**
   * Built from the `FESTIVAL` tables even when the page itself uses `CLASSIC`, so payment ids and
   * track names in the offer come from the festival's definition.
   */
  protected override offered(): PassProfile {
    return fund(this.art, FESTIVAL, '');
  }

  /**
   * Returns a copy, so the pass handed in keeps its own end and countdown text.
   */
  protected override listed(pass: PassProfile): PassProfile {
    return { ...pass, end: endOf(NEW_YEAR_FUND), countdown: gettext(SHOP_CLOSES) };
  }
}

export class HuoDongBox_JiJin extends BorrowedFund {
  /** Its pictures are those of the spring festival. */
  constructor() {
    // Takes no argument and fetches its art itself, unlike the other two pages, which are given
    // theirs.
    super(cacheCDN.UI_Group_chunjiehuodong(), 'huanghunbaoxiang', CLASSIC);
  }
}

export class HuoDongBox_JiJin_Sub extends BorrowedFund {
  constructor(art: cacheCDN) {
    super(art, 'yuandanhuodong', FESTIVAL);
  }
}
