import { App } from '@/core/App';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import type { BattleMainUI } from '../BattleMainUI';
import { MapMode } from './MapMode';

/** What tells the fog island from the ruined domain. */
export interface StageEvent {
  stateMessage: 13209 | 13409;
  constants: 'FogIslandConst' | 'RuinedDomainConst';
  askState: 'req13209' | 'req13409';
  askNext: 'req13208' | 'req13408';
}

export const FOG_ISLAND: StageEvent = {
  stateMessage: 13209,
  constants: 'FogIslandConst',
  askState: 'req13209',
  askNext: 'req13208',
};

export const RUINED_DOMAIN: StageEvent = {
  stateMessage: 13409,
  constants: 'RuinedDomainConst',
  askState: 'req13409',
  askNext: 'req13408',
};

const Status = { noKill: 0, canNext: 1, done: 2, lost: 3 } as const;
const BANNER = 'MiWuEndUI';

/** A run over several layers, each ended by a banner that leads to the next one or to the settlement. */
export class StageMode extends MapMode {
  private status: number = Status.noKill;
  private isAnnounced = false;

  constructor(
    hud: BattleMainUI,
    private readonly event: StageEvent,
  ) {
    super(hud);
  }

  override setUp(): void {
    this.eL.addServicCommand(this.event.stateMessage, this.followState, GameService.party);
    // Each layer is fought by another team, on a map of its own.
    this.eL.addServicCommand(Cmd[1500], this.askState, GameService.scene);
    this.askState();
  }

  override reenter(): void {
    this.EndUI_close_miwu();
    if (!moduleLoader().isSettlementAct()) this.askState();
    super.reenter();
  }

  protected override leave(): void {
    if (this.status === Status.canNext) this.toNext();
    else if (this.status === Status.done) this.toSettle();
    else super.leave();
  }

  private askState(): void {
    GameService.party[this.event.askState]();
  }

  private followState({ type, level, nandu }: AnswerOf<13209>): void {
    this.status = Number(type);
    if (this.status === Status.canNext) this.EndUI_open_miwu('zdjs_6', this.toNext);
    else if (this.status === Status.done) this.EndUI_open_miwu('zdjs_5', this.toSettle);
    else if (this.status === Status.noKill) {
      // Closes the banner, which a late answer about the last layer may have opened again after a reconnect.
      this.EndUI_close_miwu();
      if (this.isAnnounced) return;
      this.isAnnounced = true;
      this.hud.banner.announce(use(this.event.constants).img_layer(Number(level), Number(nandu)));
    }
  }

  private toNext(): void {
    this.EndUI_close_miwu();
    this.isAnnounced = false;
    GameService.party[this.event.askNext]();
  }

  private toSettle(): void {
    this.EndUI_close_miwu();
    GameService.copy.req12317();
  }

  private EndUI_open_miwu(picture: 'zdjs_5' | 'zdjs_6', action: () => void): void {
    this.hud.windows.show({ window: BANNER, order: App.FUI_LAYER_TIPS, calls: ['mStart'] }, picture, action, this);
  }

  /** Closes the banner without running its action. */
  private EndUI_close_miwu(): void {
    this.hud.windows.destroy(BANNER);
  }
}
