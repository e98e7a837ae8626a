/*
 * Runs a horizontal strip of skin cards in which scrolling or tapping picks the selected one. Each
 * scroll event resizes the cards and selects the one that has reached the middle. A tap selects at
 * once and then steers the strip to that card. Both ways go through select, which tells the owner
 * the direction; show sets the selection without telling it.
 */
import type { SkinRow } from '@/config/tables/SkinConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { Ev } from '@/engine/events';
import { type UIList, view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { ScreenPart } from '@/ui/windows/ScreenPart';

const CARD = view('juese', 'skinCard');
type Card = ShownBy<typeof CARD>;

/**
 * The distance between neighbouring cards: the card at index 2 is in the middle when posX is 242.
 */
const PITCH = 121;
/** A card grows by up to `SWELL` over its last `REACH` pixels, until it is selected within `CENTRE` of the middle. */
const [SWELL, REACH, CENTRE] = [0.24, 200, 40];

/** The cards of a character's skins between two blank ones; the card in the middle is the selected one. */
export class SkinStrip extends ScreenPart {
  /** Kept while the page lives. */
  selected: SkinRow | null = null;
  /**
   * Without the blanks, so index 0 here is row 1 of the list.
   */
  private skins: readonly SkinRow[] = [];
  /** While the strip runs to a tapped card, those that pass the middle are not selected. */
  private isSteering = false;
  private readonly cards: BoundList<SkinRow | null, Card>;

  constructor(
    private readonly list: UIList,
    private readonly picture: (file: string) => string,
    private readonly onSelect: (side: number) => void,
  ) {
    super();
    this.cards = new BoundList(list, CARD, this, { draw: this.drawCard, tap: this.clickCardItem });
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addEvent(this.list.scrollPane!, Ev.SCROLL, this.doSpecialEffect);
  }

  show(skins: readonly SkinRow[], scrolls: boolean): void {
    const isWorn = ({ pfID }: SkinRow) => GameService.role.roleSkinInfo[pfID]?.wear === 1;
    this.skins = skins;
    // Keeps the present selection if the same row object is still listed, then prefers the worn
    // skin, then the first; an empty list gives null.
    this.selected = skins.find((one) => one === this.selected) ?? skins.find(isWorn) ?? skins[0] ?? null;
    // The blanks give the first and last skin a neighbour on the outer side, so they too can stand
    // in the middle.
    this.cards.show([null, ...skins, null]);
    this.list.scrollPane!.touchEffect = skins.length > 1;
    if (scrolls) this.steer(false);
    // Called directly, since the sizes must be right even if no scroll event follows.
    this.doSpecialEffect();
  }

  private drawCard(skin: SkinRow | null, card: Card): void {
    const { m_n6: wornText, m_n7: wornPlate } = card;
    // Blank cards, and skins without `pfkamian`, use `ks0.png`.
    card.m_ks0.url = card.m_ks1.url = this.picture(`ks${skin?.pfkamian || 0}.png`);
    card.touchable = skin !== null;
    card.selected = skin !== null && skin === this.selected;
    wornPlate.visible = skin !== null && GameService.role.roleSkinInfo[skin.pfID]?.wear === 1;
    wornText.text = wornPlate.visible ? gettext('当前穿戴') : '';
  }

  private clickCardItem(skin: SkinRow | null): void {
    if (!skin || skin === this.selected) return;
    // Selected first, because steer aims at the selected card.
    this.select(skin);
    this.steer(true);
  }

  private steer(animated: boolean): void {
    this.isSteering = true;
    this.list.scrollPane!.setPosX(PITCH * this.skins.indexOf(this.selected!), animated);
  }

  private select(skin: SkinRow): void {
    // Worked out before `selected` changes: from index 0 to 2 gives 1, and back gives -1.
    const side = Math.sign(this.skins.indexOf(skin) - this.skins.indexOf(this.selected!));
    this.selected = skin;
    this.cards.show();
    this.onSelect(side);
  }

  private doSpecialEffect(): void {
    const { posX, isDragged } = this.list.scrollPane!;
    // A drag is what ends steering; the flag outlasts the arrival at the tapped card.
    if (isDragged) this.isSteering = false;
    for (const [index, skin] of this.skins.entries()) {
      // At posX 221 the card at index 2 is 21 away, so it is centred and keeps scale 1, while the
      // card at index 1 is 100 away and gets 1 + 0.24 * 0.5 = 1.12. Centres lie 121 apart, so no
      // two cards are within 40 of the middle together.
      const distance = Math.abs(posX - PITCH * index);
      const isCentred = distance < CENTRE;
      if (isCentred && !this.isSteering && skin !== this.selected) this.select(skin);
      // The added 1 skips the leading blank; a card without a row at the moment is passed over.
      this.cards.rowAt(index + 1)?.m_ks0.scale.set(isCentred ? 1 : 1 + SWELL * Math.max(0, 1 - distance / REACH));
    }
  }
}
