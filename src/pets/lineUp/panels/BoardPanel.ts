/*
 * Shows the party's current and maximum health as whole percentages, and a challenge title and
 * text for the final boss. `initEvent` subscribes to message 12911 and asks for the state; the
 * handler then redraws through `refresh`. The figures come from the shared board data at each
 * refresh, not from the message itself.
 */
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { holder, MAIN_SLOT } from '@/ui/roster/slots';
import { ModePanel, type PanelHost } from './ModePanel';

const ASK_STATE = 0;

/**
 * Drops the fraction: 4567 gives 45, and 99 gives 0.
 */
const toPercent = (tenThousandths: number): number => Math.trunc(tenThousandths / 100);

/** A fight of the board modes: the health that the party has left on the board. */
export class BoardPanel extends ModePanel {
  constructor(
    host: PanelHost,
    private readonly isFinalBoss: boolean,
  ) {
    super(host);
  }

  setUp(): string {
    const { m_n43: presetButton, m_n62: titleImage, m_n63: title } = this.panel;
    presetButton.visible = titleImage.visible = false;
    const challenge = this.isFinalBoss ? use('boardInPlay')().data().get_hd_hhyss_tiaozhan_ById() : null;
    this.describe(challenge?.text);
    title.text = challenge?.title ?? '';
    return this.host.pictures.getUIPng('bg15');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12911, this.get12911, GameService.party);
    // Sent after the handler is registered, so the reply finds a listener.
    GameService.party.req12911(ASK_STATE);
  }

  protected override refresh(): void {
    this.drawBars();
    const { m_n28: bars, m_n26: health, m_n27: maxHealth } = this.panel.m_btn_11;
    const state = use('boardInPlay')().data().get12911();
    // Bars need both a state and a character in the main slot.
    bars.visible = Boolean(state) && holder(this.host.team.js, MAIN_SLOT) > 0;
    if (!state) return;
    health.value = toPercent(state.hp_per);
    health.m_n2.text = `${toPercent(state.hp_per)}%`;
    maxHealth.value = toPercent(state.maxhp_per);
  }

  private get12911(): void {
    this.isInit = true;
    this.refresh();
  }
}
