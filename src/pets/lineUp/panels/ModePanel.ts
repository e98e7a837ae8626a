import { holder, type Team } from '@/ui/roster/slots';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import { drawGauges, type StatusSource, statusOf } from '../status';
import { heroCards, type LineUpPanel, type Pictures } from '../views';

/** Dungeon: chapter `id`, stage `index`, multiplier step `tiao`. Abyss: `floor`, and the multiplier as `type`. */
export type ModeArguments = Partial<Record<'id' | 'index' | 'tiao' | 'floor' | 'type', number>>;

/** Why the enter button is disabled. */
export type EnterLock = 'entering' | 'status' | 'potion';

/** What the line-up window lends to the panel of its mode. */
export interface PanelHost {
  panel: LineUpPanel;
  args: ModeArguments;
  team: Readonly<Team>;
  pictures: Pictures;
  entry: { lock(reason: EnterLock, locked: boolean): void };
  close(): void;
}

const BADGES: Readonly<Record<number, string | undefined>> = { 2: 'img_sb', 3: 'img_sb1', 5: 'img_sb3' };

/** What one mode adds to the line-up window. */
export abstract class ModePanel extends ScreenPart {
  protected readonly panel: LineUpPanel;
  /** The mode's first status data has arrived. */
  protected isInit = false;

  constructor(protected readonly host: PanelHost) {
    super();
    this.panel = host.panel;
  }

  /** Arranges the window; returns the address of its background, or undefined for the default one. */
  abstract setUp(): string | undefined;

  /** Called when the characters have changed. */
  updatePlayingData(): void {
    if (this.isInit) this.refresh();
  }

  protected refresh(): void {}

  /** Shows the description, or hides it with its ground. */
  protected describe(text: string | undefined): void {
    const { m_n27: description, m_band: ground } = this.panel;
    description.text = text ?? '';
    description.visible = ground.visible = Boolean(text);
  }

  protected showBeiShu(multiplier = 1): void {
    const { m_n40: badge } = this.panel;
    const picture = BADGES[multiplier];
    badge.visible = picture !== undefined;
    if (picture) badge.url = this.host.pictures.getUIPng(picture);
  }

  /** Health, mana and the mark of the fallen on each character; without a source all hide. */
  protected drawBars(source?: StatusSource): void {
    for (const [i, card] of heroCards(this.panel).entries()) {
      const status = statusOf(source, holder(this.host.team.js, i + 1));
      drawGauges(card, status);
      card.m_zw_2.visible = card.m_renwu1.grayed = status?.isDead() ?? false;
      if (card.m_zw_2.visible) card.m_zw_2.url = this.host.pictures.getUIPng('zw_2');
    }
  }
}
