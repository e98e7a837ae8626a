import type { RankBoard, RankEntry, RankLine } from '@/core/player/rankBoards';
import { gettext } from '@/core/text/GetTextUtil';
import { type UIComponent, type UIList, type UILoader, type UIObject, type ViewClass, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import { listedPlaces, PODIUM, rankTime, type ScoreText } from './rankRecords';

const NOT_RANKED = -1;

type LineView = Record<'m_touxiang', UILoader> & Record<'m_name' | 'm_time' | 'm_cengshu' | 'm_rank', UIObject>;
type RowView = UIComponent & LineView & { readonly m_lanmu: UILoader };

/** What differs between the lists of the modes. */
export interface RankListLook {
  row: ViewClass<RowView>;
  /** Places from this one on don't count as ranked. */
  listedBelow: number;
  /** The player's own place, and that of a row. */
  ownPlace(rank: number): string;
  place(rank: number): string;
}

const DEFAULT: RankListLook = {
  row: view('phb', 'row'),
  listedBelow: 100,
  ownPlace: (rank) => gettext('排名第：{0}', rank),
  place: (rank) => gettext('排名：{0}', [rank]),
};

/** The places under the podium, and the player's own line. Rows are `rankRow` of `content/ui/modes/kit/ranks`. */
export class RankList {
  private readonly rows: BoundList<RankEntry | null, RowView>;
  private readonly nameHeight: number;
  private score: ScoreText = () => '';

  /** `skin` gives the address of "tiao" (the rows' strip) and of the avatars "tou2" to "tou4". */
  constructor(
    list: UIList,
    private readonly own: LineView,
    private readonly skin: (name: string) => string,
    private readonly look = DEFAULT,
  ) {
    this.nameHeight = own.m_name.height;
    list.setVirtual();
    this.rows = new BoundList(list, look.row, this, { draw: this.drawRow });
  }

  show(myrank: RankBoard['myrank'], places: readonly (RankEntry | null)[], score: ScoreText): void {
    this.score = score;
    this.rows.show(listedPlaces(places));
    this.drawLine(this.own, myrank);
    // Without a time below it the own name stands in the middle of its line.
    const { m_name: name, m_time: time } = this.own;
    name.height = time.text ? this.nameHeight : time.y + time.height - name.y;
    const rank = Number(myrank?.rank ?? NOT_RANKED);
    const isRanked = rank < this.look.listedBelow && rank !== NOT_RANKED;
    this.own.m_rank.text = isRanked ? this.look.ownPlace(rank) : gettext('未上榜');
  }

  /** Shows no board at all. */
  clear(): void {
    const { m_touxiang: avatar, m_name, m_time, m_cengshu, m_rank } = this.own;
    this.rows.show([]);
    avatar.url = m_name.text = m_time.text = m_cengshu.text = m_rank.text = '';
  }

  private drawRow(entry: RankEntry | null, row: RowView, index: number): void {
    row.m_lanmu.url = this.skin('tiao');
    this.drawLine(row, entry);
    row.m_rank.text = entry ? this.look.place(index + PODIUM + 1) : '';
  }

  private drawLine(line: LineView, entry: RankLine | null | undefined): void {
    line.m_touxiang.url = this.skin(entry ? (Number(entry.sex) === 1 ? 'tou3' : 'tou2') : 'tou4');
    line.m_name.text = entry?.role_name ?? '';
    line.m_time.text = entry ? rankTime(entry) : '';
    line.m_cengshu.text = entry ? this.score(entry) : gettext('暂无上榜');
  }
}
