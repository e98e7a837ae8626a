/*
 * Shows the season's reward ladder, the featured gifts and the button to the golden offer. Opening
 * the page asks for the season's info, and the answer sets cycle, level and ownership, from which
 * the rungs are then built. Claims go out from a rung or from the claim-all button, and their
 * answer is searched for a character to reveal. The golden offer and the reveal are windows made
 * on first need, which this page owns and destroys.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { PassRewardRow } from '@/config/tables/ZhanlingConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { moduleLoader } from '@/core/openModule';
import type { SeasonPassInfo } from '@/core/player/playerInfo';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ladder, type Rung } from '@/ui/pass/Ladder';
import { giftItems } from '@/ui/pass/passRewards';
import { Showcase } from '@/ui/pass/Showcase';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { threeDigits } from '../seasonStates';
import { PACKAGE, passPicture, SEASON } from '../views';
import {
  adornBook,
  changeBackground,
  grantedRows,
  isFullSeason,
  revealFor,
  seasonLook,
  showLevel,
  showTimeLeft,
} from '../window/passParts';
import { HuangjinJiangliTip } from './HuangjinJiangliTip';
import { ZhanlingRoleShow } from './ZhanlingRoleShow';

type View = ShownBy<typeof SEASON>;

const RULES = 6;
const CLAIM_ALL = 0;
const WIDE_EFFECT = 7225;

/** The season's levels with their free and golden rewards. */
export class ZhanlingJiangliTab extends LazyPage<View> {
  /** Which reward columns apply. */
  private cycle = 1;
  private currLevel = 0;
  private isVIP = false;
  /**
   * Which of the look's two featured gifts is on display; feature() sets it and the switch button
   * reads it.
   */
  private shown: 1 | 2 = 1;
  private ladder!: Ladder;
  private showcase!: Showcase;
  private goldenTip: HuangjinJiangliTip | undefined;
  private roleShow: ZhanlingRoleShow | undefined;

  constructor() {
    super(SEASON);
  }

  protected initComp(view: View): void {
    this.showcase = new Showcase(view.m_portrait, view.m_touch, view.m_btn_role, PACKAGE);
    this.ladder = new Ladder(view.m_levels, view.m_preview, {
      name: 'listEff',
      rungPicture: passPicture('bg1_x.png'),
      previewPicture: passPicture('lanmu2.png'),
      // The wide effect has to start further left and higher than the others to sit on the same
      // cell.
      effectPlace: (effect) => (effect === WIDE_EFFECT ? [-72, -59, 2.1] : [-14, -14, 2.1]),
      claim: ({ id }, track) => GameService.myDetail.reqShenceReward(id, track),
    });
    view.m_book.m_bg.url = passPicture('n24_x.png');
    // Stays hidden until get2005() knows whether there is something to claim.
    view.m_btn_all.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view } = this;
    const { myDetail } = GameService;
    eL.include(this.ladder, this.showcase);
    eL.addClick(view.m_btn_all, () => myDetail.reqShenceReward(CLAIM_ALL));
    eL.addClick(view.m_top.m_btn_help, () => moduleLoader().showExplaint1(RULES));
    eL.addClick(view.m_book, this.offerGolden);
    // Toggles: while gift 1 is shown a tap brings 2, and the next tap brings 1 back.
    eL.addClick(view.m_btn_other, () => this.feature(this.shown === 1 ? 2 : 1));
    eL.addServicCommand(Cmd.reqShenceInfo, this.get2005, myDetail);
    eL.addServicCommand(Cmd.reqShenceReward, this.get2006, myDetail);
    // Sent after the listeners are in place, so that the answer finds them.
    myDetail.reqShenceInfo();
    changeBackground(seasonLook()?.bj_pic);
  }

  /**
   * The window calls this on every switch to the tab, so the display starts again with the first
   * gift.
   */
  override setData(): void {
    this.feature(1);
  }

  override destroy(): void {
    this.goldenTip?.destroy();
    this.roleShow?.destroy();
    super.destroy();
  }

  private get2005(info: SeasonPassInfo | undefined): void {
    // Info that fails this check changes nothing; cycle, level and ownership keep their last
    // values.
    if (!isFullSeason(info)) return;
    const { m_top, m_book, m_btn_all } = this.view;
    // These three fields must be set before the ladder is shown, because rungOf() reads them for
    // every row.
    this.cycle = Number(info.cycle);
    this.currLevel = Number(info.level);
    this.isVIP = Number(info.isVIP) === 1;
    showLevel(m_top, info.level, info.curExp, info.levelExp);
    this.eL.countDown(Number(info.endTime) || 0, this.showTimeLeft);
    adornBook(this.eL, m_book, this.isVIP);
    this.ladder.show(LocalConfig.mZhanling.getZhanlingJiangliArr().map((row) => this.rungOf(row)));
    // The same judgement drives the red dot of the window's season tab, so button and tab agree.
    m_btn_all.visible = use('JudgeRedPoint_Win').getInstance().judgeZhanLingJiangli();
    ItemCells.addredPoint(m_btn_all, m_btn_all.visible);
  }

  private showTimeLeft(left: number): void {
    showTimeLeft(this.view.m_top, left);
  }

  private rungOf(row: PassRewardRow): Rung {
    const level = Number(row.level);
    const look = LocalConfig.mZhanling.getXianShiByLevel(level);
    // Level 7 reads `scgift_007`, where "1|0" means that the free reward is claimed and the golden
    // one is not. A missing entry turns into the text "undefined", which matches no '1', so both
    // count as unclaimed.
    const claims = String(GameService.myDetail.zhanLingInfo?.[`scgift_${threeDigits(level)}`]).split('|');
    // Free first, golden second: the position is the track number and must match the order in
    // `claims`. In cycle 2 these are `gift2` and `gift_s2`.
    const gifts = [row[`gift${this.cycle}`], row[`gift_s${this.cycle}`]];
    // If either gift is unknown, both prizes are left without items, so a rung is never half
    // filled.
    const isComplete = gifts.every((gift) => LocalConfig.mGift.getGift(gift ?? 0));
    // Track 0 is free and thus owned by everyone, while track 1 needs the golden purchase. Only
    // the golden prize carries an effect, 0 when the look names none.
    return {
      id: Number(row.id),
      level,
      reached: level <= this.currLevel,
      isGrand: Number(look?.dengjidajiang) === 1,
      prizes: gifts.map((gift, track) => ({
        items: isComplete ? giftItems(gift) : [],
        owned: !track || this.isVIP,
        claimed: claims[track] === '1',
        effect: track ? Number(look?.dj_tx) || 0 : 0,
      })),
    };
  }

  private get2006({ pt_list, hj_list }: AnswerOf<2006>): void {
    // Turns granted row ids into items. Column and cycle are joined to the field's name, so
    // 'gift_s' in cycle 2 reads `gift_s2`; an id without a row goes on as undefined.
    const granted = (ids: unknown, column: 'gift' | 'gift_s') =>
      grantedRows(ids).flatMap((id) =>
        giftItems(LocalConfig.mZhanling.getZhanlingJiangliById(id)?.[`${column}${this.cycle}`]),
      );
    const role = revealFor([...granted(pt_list, 'gift'), ...granted(hj_list, 'gift_s')]);
    if (role) (this.roleShow ??= new ZhanlingRoleShow()).reveal(role);
  }

  private feature(which: 1 | 2): void {
    const look = seasonLook();
    // Without a look nothing changes, `shown` included.
    if (!look) return;
    const { view, showcase } = this;
    // The parts are skin, picture and role: "101|p5|12" shows skin 101 with plate p5.png and sets
    // role 12. A missing role becomes 0.
    const [skin = '', picture, role] = String(look[`gift_show${which}`]).split('|');
    this.shown = which;
    view.m_name.text = showcase.showSkin(skin);
    showcase.roleId = Number(role) || 0;
    view.m_plate.url = passPicture(`${picture}.png`);
    view.m_slogan.url = passPicture(`${look.slogan}.png`);
    // The switch button makes sense only when the look has a second gift.
    view.m_btn_other.visible = !!look.gift_show2;
    showcase.sparkle(view.m_effects);
  }

  private offerGolden(): void {
    // The fields are read at the tap, so the offer gets the latest ownership and cycle, also when
    // the tip already exists.
    (this.goldenTip ??= new HuangjinJiangliTip()).offer({ isVIP: this.isVIP, cycle: this.cycle });
  }
}
