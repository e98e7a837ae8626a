/*
 * Shows the sign-in days of the festival by lending its view to a SignInSheet. The page supplies
 * pictures and callbacks, through which the sheet reads the rows and the record from GqbbData and
 * sends its requests over the party service. The sheet is built in the constructor and joined to
 * the page's events in initEvent.
 */
import { SignInSheet, writeDaysLeft } from '@/activities/shared/signIn/SignInSheet';
import { list } from '@/config/archive/store';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui/view';
import type { ShownBy } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { GqbbData } from './GqbbData';

const VIEW = view('guoqinghuodong', 'lanmu4');
const NEWCOMERS = 'xinshouhuodong';
const ASK = 0;

/** Fourteen days of the festival with a reward each. No window has it among its pages. */
export class Gqbb1_Daily extends AutumnPage<ShownBy<typeof VIEW>> {
  private readonly sheet: SignInSheet;

  constructor() {
    super(VIEW);
    const { party } = GameService;
    const page = this._viewComp;
    const picture = (file: string) => this.picture(file, NEWCOMERS);
    page.m_bg.url = this.picture('bg_8.png');
    page.m_board.url = picture('bgm7.png');
    this.sheet = new SignInSheet(
      page,
      {
        command: 12800,
        service: () => party,
        ask: () => party.req_12800(ASK),
        // The sheet counts from 0 and the request from 1, as 0 is the plain question: the first
        // day sends 1, the fourteenth 14.
        claim: (_, index) => party.req_12800(index + 1),
        rows: () => list(GqbbData.I.getSignData()),
        record: () => GqbbData.I.get12800(),
        // An end time of 0 or none counts as undated.
        isDated: () => !!use('huodongRule').I.timeStamp_gqbb_end(),
        showTime: (field) => writeDaysLeft(field, use('huodongRule').I.timeStamp_gqbb_end()),
        grandPicture: () => picture('img_14t3.png'),
        glow: [1102, -10, -25],
        lastGlow: [1103, -5, -7],
      },
      {
        day: picture('ndt1.png'),
        stamp: picture('ndt2.png'),
        lastDay: picture('img_14lq3.png'),
        lastStamp: picture('big4.png'),
      },
    );
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.include(this.sheet);
    // Ends the NPC's and the player's sounds when the page stops, so none plays on after it.
    this.eL.atStop(() => {
      const { I: sounds } = use('GameSoundManager');
      sounds.cleanNpcSound();
      sounds.cleanPlayersSound();
    });
  }
}
