/*
 * Draws and animates one card of the altar picker. Construction leaves the card face down with its
 * content already drawn; turning it up either starts a looping glow or greys it out. A legendary
 * card may still hide its content then, and a reveal takes two calls: one blocks touches and plays
 * the effect, the other shows the content. When to make these calls is up to the owner, which must
 * also stop the glow.
 */
import type { Container } from 'pixi.js';
import { EffectManager } from '@/battle/fx/EffectManager';
import type { BlessingRow } from '@/config/tables/rows';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { ENDLESS_FRAMES, FLIP, LEGENDARY, LOOKS, type Placed, REVEAL, TREASURE } from './blessingLooks';

export const CARD = view('dixiacheng_fuben', 'blessingCard');
export type CardView = ShownBy<typeof CARD>;

export interface Blessing {
  id: number;
  row: BlessingRow;
  /** What a legendary blessing costs; empty for the others. */
  price: string;
}

const FLIP_MS = 600;
const EFFECT_MS = 1000;
const TREASURE_SOUND = 'ui30';

/** One card of the altar picker. It is dealt face down. */
export class BlessingCard {
  /** A legendary card that hasn't been revealed. */
  isHidden: boolean;
  /**
   * The glow is started and removed by this key, so cards shown together need different indexes.
   */
  private readonly effectKey: string;

  constructor(
    readonly blessing: Blessing,
    private readonly card: CardView,
    index: number,
    isRevealed: boolean,
    private readonly isEndless: boolean,
    private readonly skin: (file: string) => string,
  ) {
    this.effectKey = `jitan_${index}`;
    // This must be settled before the content is drawn, which depends on it.
    this.isHidden = this.quality === LEGENDARY && !isRevealed;
    this.drawFrame();
    this.drawContent();
    this.select(false);
    card.m_face.visible = card.grayed = false;
    card.m_back.visible = card.touchable = true;
    this.burst(FLIP, FLIP_MS);
    if (this.quality === TREASURE) use('GameSoundManager').I.playSND(TREASURE_SOUND);
  }

  get face(): Container {
    return this.card.m_face;
  }

  get isFaceUp(): boolean {
    return this.card.m_face.visible;
  }

  /**
   * A quality without an entry in `LOOKS`, or one that isn't a number, falls back to 1, so the
   * lookups by quality find a look.
   */
  private get quality(): number {
    const quality = Number(this.blessing.row.pinzhi);
    return quality in LOOKS ? quality : 1;
  }

  /**
   * A card that isn't available is still shown face up, but greyed, untouchable and without a
   * glow.
   */
  turnUp(isAvailable: boolean): void {
    this.card.m_face.visible = true;
    this.card.m_back.visible = false;
    if (!isAvailable) {
      this.disable();
      return;
    }
    const look = LOOKS[this.quality]!;
    const [id, x, y, scale] = this.isEndless ? look.endlessGlow : look.glow;
    EffectManager.playLoopEffectScale(this.card.m_under, id, x, y, this.effectKey, EFFECT_MS, scale, scale);
    this.burst(look.burst, EFFECT_MS);
  }

  select(isSelected: boolean): void {
    this.card.m_btn_pick.visible = this.card.m_face.m_img_xz.visible = isSelected;
  }

  /**
   * The card stays untouchable until `reveal` is called, so it can't be pressed again during the
   * effect.
   */
  beginReveal(): void {
    this.card.touchable = false;
    this.burst(REVEAL, EFFECT_MS);
  }

  reveal(): void {
    this.isHidden = false;
    this.card.touchable = true;
    // The frame needs no redrawing: it depends on the quality, which a reveal doesn't change.
    this.drawContent();
  }

  disable(): void {
    this.card.grayed = true;
    this.card.touchable = false;
    this.select(false);
    this.stopGlow();
  }

  stopGlow(): void {
    EffectManager.removeLoopEffect(this.effectKey);
  }

  private drawFrame(): void {
    const { m_face: face } = this.card;
    const { quality, skin } = this;
    const look = LOOKS[quality]!;
    // Endless mode shifts only this frame's number, by `ENDLESS_FRAMES`; the other images use the
    // same files in both modes.
    face.m_img_pz.url = skin(`pz_${quality + (this.isEndless ? ENDLESS_FRAMES : 0)}.png`);
    face.m_img_qw.url = skin(`qw_${quality}.png`);
    face.m_img_xz.url = skin('pz_xz.png');
    face.m_name.color = look.nameColor;
    face.m_quality.text = look.label();
    face.m_quality.color = look.labelColor;
    face.m_quality.stroke = look.labelOutline;
  }

  /**
   * While the card is hidden, placeholders replace the name, picture and explanation, but the
   * price of a legendary card is shown all the same.
   */
  private drawContent(): void {
    const { m_face: face, m_btn_pick: button } = this.card;
    const { row, price } = this.blessing;
    const { isHidden } = this;
    face.m_name.text = isHidden ? '? ? ? ?' : row.name;
    face.m_img_sj.url = this.skin(isHidden ? 'ty_1.png' : `sj${row.png}.png`);
    face.m_explain.text = isHidden ? gettext('选择后随机获得增益效果') : row.explain1;
    face.m_price.text = this.quality === LEGENDARY ? price : '';
    button.subject = isHidden;
    button.text = isHidden ? gettext('揭秘') : gettext('选择');
  }

  private burst([id, x, y, scale]: Placed, ms: number): void {
    EffectManager.playOneEffectScale(this.card.m_over, id, x, y, ms, scale, scale);
  }
}
