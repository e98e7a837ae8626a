/*
 * Runs two boss-summon events through one panel, with their differences held in `BossEvent`
 * records. `setUp` starts with the title hidden and no description text; `initEvent` subscribes to
 * the event's message and then triggers a refresh. When the message arrives, `drawBanner` fills in
 * both from the challenge row, unless a boss was already sealed.
 */
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ModePanel, type PanelHost } from './ModePanel';

interface BossEvent {
  /** The state message, and its member that is 1 once a boss was sealed. */
  message: 12570 | 12770;
  firstBoss: string;
  refresh(): void;
  challenge(): { title1: string | number; text: string } | null | undefined;
  /** Logged when there is no challenge row. */
  complaint?: string;
}

export const SCARLET_BEACH: BossEvent = {
  message: 12570,
  firstBoss: 'gwhd_boss_frist',
  refresh: () => use('XingHongData').I.flashMsg(),
  challenge: () => use('XingHongData').I.tiaozhan(),
};

export const LING_JIAN: BossEvent = {
  message: 12770,
  firstBoss: 'ljzc_boss_frist',
  refresh: () => use('LingJianData').I.flashMsg(),
  challenge: () => use('LingJianData').I.tiaozhan(),
  complaint: '= > [PrepareForBattleWindow] 挑战异常 , 没有表格',
};

/** A boss-summon event: what awaits the player before the first boss is sealed. */
export class BossEventPanel extends ModePanel {
  constructor(
    host: PanelHost,
    private readonly event: BossEvent,
  ) {
    super(host);
  }

  setUp(): string {
    this.panel.m_n62.visible = false;
    this.describe(undefined);
    return this.host.pictures.loadUIPng('xinghongmingtan', 'bg_1');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(this.event.message, this.drawBanner, GameService.party);
    this.event.refresh();
  }

  private drawBanner(state: object): void {
    // `challenge` is called detached from its record, which works because both versions are arrow
    // functions that don't use `this`.
    const { firstBoss, challenge, complaint } = this.event;
    // "1" counts as 1; a missing member becomes NaN, so the banner is still drawn.
    if (Number(Reflect.get(state, firstBoss)) === 1) return;
    const row = challenge();
    if (!row) {
      if (complaint) console.error(complaint);
      return;
    }
    const { m_n62: title } = this.panel;
    title.visible = true;
    title.url = this.host.pictures.getUIPng(String(row.title1));
    this.describe(row.text);
  }
}
