/*
 * Runs the page on which the player throws dice for points. A tap on the throw button sends 12851
 * if the kept record still has throws; the answer opens the result pop-up, and GQBB_DICE_DONE from
 * there ends the throw. Until then the page holds back the new total, which would otherwise show
 * before the dice lie still. Counts and red points come from GqbbData, and redraw writes them anew
 * when records or help counts change.
 */
import { GEvent } from '@/core/events/GEvent';
import { PlatFromConst } from '@/core/launch/PlatFromConst';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { ShownBy } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { friends } from './diceHelp';
import { GqbbCom } from './GqbbCom';
import { GqbbData } from './GqbbData';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The dice of a throw lie still. */
    GQBB_DICE_DONE: [];
  }
}

const VIEW = view('guoqinghuodong', 'lanmu3');
/**
 * Goes out where the reward pop-up sends a row's id, so 12852 fetches the list without a claim.
 */
const ASK = 0;

/** Six dice in a bowl: their points add up to rewards, and friends give each other throws. */
export class Gqbb4_dice extends AutumnPage<ShownBy<typeof VIEW>> {
  /** The points that show; they wait for the dice. */
  private historyPointView = 0;
  /**
   * False from the answer to a throw until GQBB_DICE_DONE. With 120 points and a throw worth 30,
   * the record may already say 150 while the page still reads 120.
   */
  private actHisView = true;

  constructor() {
    super(VIEW);
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg_3.png');
    page.m_figure.url = this.picture('img_lh.png');
    page.m_bowl.url = this.picture('img_wan.png');
    page.m_btn_throw.m_face.url = this.picture('btn_lq.png');
    page.m_btn_rewards.m_picture.url = this.picture('img_jl.png');
    page.m_btn_share.m_picture.url = this.picture('img_zl.png');
    page.m_btn_rules.m_picture.url = this.picture('img_gz.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: page } = this;
    const { party } = GameService;
    eL.addClick(page.m_btn_throw, this.throwDice);
    eL.addClick(page.m_btn_share, () => GqbbCom.I.show_diceShare());
    eL.addClick(page.m_btn_rewards, () => GqbbCom.I.show_diceJL());
    eL.addClick(page.m_btn_rules, () => GqbbCom.I.show_diceGZ());
    eL.addServicCommand(Cmd.req_12851, this.showThrow, party);
    eL.addServicCommand(Cmd.req_12852, this.redraw, party);
    eL.addNotifyEvent(GEvent.GQBB_DICE_SHARE, this.redraw);
    eL.addNotifyEvent(GEvent.GQBB_DICE_DONE, () => {
      this.actHisView = true;
      this.redraw();
    });
    eL.atStop(() => GqbbCom.I.closeAll());
    this.follow(12850, this.redraw, () => {
      // A result pop-up that is closed before its last die stops sends no GQBB_DICE_DONE, so
      // without this the old total could stay.
      this.actHisView = true;
      this.redraw();
      friends()?.req_12853();
      party.req_12850();
      party.req_12852(ASK);
    });
  }

  private redraw(): void {
    const { I: data } = GqbbData;
    const { _viewComp: page } = this;
    const { gift, times } = data.judgeBBRedPoint12850();
    const { times: left = 0, jifen = 0 } = data.get12850() ?? {};
    // The flag is still true while the request is on its way, so awaits covers that stretch: a
    // 12850 record that overtakes the throw's answer must not show its points yet.
    if (this.actHisView && !awaits(Cmd.req_12851)) this.historyPointView = Number(jifen);
    ItemCells.addredPoint(page.m_btn_throw, times === 1);
    ItemCells.addredPoint(page.m_btn_rewards, gift === 1, page.m_btn_rewards.width - 34, 0);
    page.m_points.text = gettext('当前累计积分：{0}', [this.historyPointView]);
    page.m_times.text = gettext('剩余投掷次数：{0}', left);
    page.m_help.text = helpLeft();
  }

  private throwDice(): void {
    // Negated so that a missing record is refused too: Number(undefined) is NaN, and NaN > 0 is
    // false.
    if (!(Number(GqbbData.I.get12850()?.times) > 0)) {
      SystemAlert.showTip(gettext('投掷次数不足'));
      return;
    }
    GameService.party.req_12851();
  }

  private showThrow({ list, dianshu }: AnswerOf<12851>): void {
    this.actHisView = false;
    // Closes rewards that were opened during the throw: they don't count its points yet.
    GqbbCom.I.close_diceJL();
    GqbbCom.I.show_diceResult(list, dianshu);
  }
}

/** How often the player may still help others today. */
export function helpLeft(): string {
  // Both numbers fall back to 0, so the text can be drawn before the first 12853 answer.
  const { sharetimes = 0 } = GqbbData.I.get12853() ?? {};
  const { share = 0 } = GqbbData.I.get_hd_bobing_cishu_ById(1) ?? {};
  return gettext('今日剩余助力次数（{0}/{1}）', [sharetimes, share]);
}

/** The bilibili channel allows no links to other places. */
export const mayLink = (): boolean => PlatFromConst.CURRENT_PLATFORM !== PlatFromConst.AUTO_OPEN_SERVER_BILIBILI;
