import type { RankEntry } from '@/core/player/rankBoards';
import { gettext } from '@/core/text/GetTextUtil';
import type { UIComponent, UILoader, UIObject } from '@/engine/ui';
import { PARTY_LAYOUTS, type PartyLayout, RankParty } from './RankParty';
import { rankTime, type ScoreText } from './rankRecords';

/** What `rankCard` of `content/ui/modes/kit/ranks` makes. */
export type RankCardView = UIComponent &
  Record<'m_bg' | 'm_img_wh', UILoader> &
  Record<'m_name' | 'm_time' | 'm_cengshu', UIObject>;

/** What differs between the cards of the modes; pictures are given by address. */
export interface RankCardLook {
  background(place: number): string;
  silhouette(): string;
  layout?(place: number): PartyLayout;
}

/** A card that shows one ranked player with the models of the party. */
export class RankItem {
  private readonly party: RankParty;

  constructor(
    private readonly card: RankCardView,
    private readonly look: RankCardLook,
  ) {
    this.party = new RankParty(card);
  }

  setInfo(entry: RankEntry | null | undefined, place: number, score: ScoreText): void {
    const { m_bg: ground, m_img_wh: silhouette, m_name, m_time, m_cengshu } = this.card;
    ground.url = this.look.background(place);
    silhouette.url = entry ? '' : this.look.silhouette();
    m_name.text = entry ? entry.role_name : gettext('暂无上榜');
    m_time.text = entry ? rankTime(entry) : '';
    m_cengshu.text = entry ? score(entry) : '';
    const layout = this.look.layout?.(place) ?? PARTY_LAYOUTS[place === 1 ? 'first' : 'other'];
    if (entry) this.party.show(entry, layout, ground);
    else this.party.release();
  }

  /** Returns the models to their pools. */
  stopEvent(): void {
    this.party.release();
  }
}
