/*
 * Lists the levels of a pass with their free and golden prizes and leads to the offers of
 * experience and of the golden track. `initComp` builds the widgets once, `initEvent` ties them to
 * the page's scope and asks for the state, and `setData` fills in what the tables know: the time
 * left, the advertised skin or figure, and the slogan. Levels, experience and the golden lock wait
 * for the state message, which `refresh` turns into rungs for the ladder. A claim only sends a
 * message; the page changes with the next state.
 */
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { LeaveTimeTextSecond } from '@/core/time/LeaveTimeTextSecond';
import { TimeUI } from '@/core/time/TimeUI';
import { projUtils } from '@/core/util/projUtils';
import { Ladder, type Prize, type Rung } from '@/ui/pass/Ladder';
import { PurchaseExpTip } from '@/ui/pass/PurchaseExpTip';
import { giftItems } from '@/ui/pass/passRewards';
import { Showcase } from '@/ui/pass/Showcase';
import { TipMode } from '@/ui/widgets/equipment/TipItem';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import type { ShownBy } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { leftWord } from './data/DatedPassData';
import type { PassLevelRow, PassRow } from './data/PassTables';
import { expOffer } from './expOffer';
import { showLevel } from './levelCard';
import { endWith, looksOf, type ModePass, type PassLooks, type PassState, registryOf } from './ModePass';

type View = ShownBy<PassLooks['rewards']>;

/**
 * Compared with the prize states from `levelState`; any other value leaves a prize neither due nor
 * claimed.
 */
const CLAIMABLE = 1;
const CLAIMED = 2;
const WIDE_EFFECT = 7225;
/**
 * The kinds that the first part of `gift_show` can name; they are texts because they come from a
 * split.
 */
const A_SKIN = '1';
const A_FIGURE = '2';
const FIGURE_PLACE = { x: 1070, y: 480 };

/** The levels of a mode's pass with their rewards, and what sells experience and the golden track. */
export class RewardPage extends LazyPage<View> {
  private readonly looks: PassLooks;
  private ladder!: Ladder;
  private showcase!: Showcase;
  private figure!: ModelHolder;
  private countdown: LeaveTimeTextSecond | undefined;
  private expTip: PurchaseExpTip | undefined;

  constructor(private readonly pass: ModePass) {
    super(looksOf(pass.pack).rewards);
    this.looks = looksOf(pass.pack);
  }

  protected initComp(view: View): void {
    const { pass } = this;
    const picture = (name: string) => this.skin(pass.folder, `${name}.png`);
    view.m_top.m_bg.url = picture('dengji_x');
    view.m_heads.url = picture('bg_9');
    const { m_golden: golden } = view;
    golden.m_bg.url = picture('n25_x');
    golden.m_open.url = picture('n26_x');
    golden.m_locked.url = picture('n26_x-1');
    this.showcase = new Showcase(view.m_portrait, view.m_touch, view.m_btn_role, pass.home, pass.back);
    this.figure = new ModelHolder(view.m_figure);
    this.ladder = new Ladder(view.m_levels, view.m_preview, {
      name: `eff_${pass.registry}`,
      rungPicture: picture('bg1_x'),
      previewPicture: picture('n4'),
      levelText: '{0}',
      isPreviewFixed: true,
      tipMode: TipMode.ACQUISITION,
      // One effect needs an offset of its own, [-72, -59] against [-14, -14] for the others.
      effectPlace: (effect) => (effect === WIDE_EFFECT ? [-72, -59, 2.1] : [-14, -14, 2.1]),
      // The ladder counts tracks from 0 and the message from 1: track 0 claims as 1, the free one,
      // and track 1 as 2, the golden one.
      claim: ({ id }, track) => pass.messages.claim(track + 1, id),
    });
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, view, pass } = this;
    const { messages, rules } = pass;
    eL.include(this.ladder, this.showcase);
    eL.addClick(view.m_top.m_btn_help, () => moduleLoader().showExplaint1(rules.rewards));
    eL.addClick(view.m_golden, () => registryOf(pass).showZhanlingBuyWin());
    eL.addClick(view.m_btn_exp, this.offerExp);
    // Handed over without its object, so `claimAll` must not rely on `this` being the messages.
    eL.addClick(view.m_btn_all, messages.claimAll);
    eL.addServicCommand(messages.state, this.refresh, GameService.party);
    eL.atStop(() => this.countdown?.stop());
    // The tip is created on demand, so it is looked up when the pass ends and not now.
    endWith(pass, eL, () => this.expTip?.close());
    eL.atStop(() => this.figure.release());
    messages.ask();
  }

  override setData(): void {
    const { view, pass } = this;
    const row = pass.tables().get_hd_zhanling_data(1);
    // Cleared before the row is checked, so that a missing row leaves nothing from an earlier
    // showing.
    view.m_top.m_time.text = '';
    view.m_btn_role.visible = false;
    view.m_name.text = '';
    view.m_plate.url = '';
    if (!row) return;
    this.showTime();
    this.advertise(row);
    view.m_slogan.url = row.slogan ? this.skin(pass.folder, `${row.slogan}.png`) : '';
  }

  override destroy(): void {
    this.expTip?.destroy();
    // An explanation opened from this page would otherwise stay on the screen.
    moduleLoader().hideExplaint1();
    super.destroy();
  }

  private showTime(): void {
    const { m_time: field } = this.view.m_top;
    field.text = this.pass.leaveTime();
    // An empty text means that there is nothing to count down.
    if (!field.text) return;
    // Created once and used again; later showings just set the end and start it anew.
    this.countdown ??= new LeaveTimeTextSecond(field, TimeUI.TIME_HD_ZHANGLING_COUNT, 0);
    this.countdown.closeStamp = this.pass.end();
    this.countdown.set_font(leftWord());
    this.countdown.start();
  }

  private advertise({ gift_show }: PassRow): void {
    const { view, showcase } = this;
    // Four parts, parted by bars. '1|305|0|-1' shows skin 305, clears the plate, since picture 0
    // means none, and hides the role button, since -1 isn't above -1. An empty value is read as
    // four zeros.
    const [kind, id = '', picture = '', role = ''] = String(gift_show || '0|0|0|0').split('|');
    if (kind === A_SKIN) view.m_name.text = showcase.showSkin(id);
    if (kind === A_FIGURE) this.figure.show(id, FIGURE_PLACE);
    view.m_plate.url = Number(picture) === 0 ? '' : this.skin(this.pass.folder, `${picture}.png`);
    showcase.roleId = Number(role);
    view.m_btn_role.visible = showcase.roleId > -1;
  }

  private refresh(): void {
    const { view, pass } = this;
    const state = pass.state();
    if (!state) return;
    const tables = pass.tables();
    const { m_golden: golden, m_top } = view;
    // A mode's own `rewardExp` wins even when it is 0, as `??` falls back only on null or
    // undefined.
    showLevel(m_top, state.level, pass.rewardExp?.() ?? state.exp, tables.get_hd_dengji_dic()[state.level]);
    golden.m_open.visible = state.isGolden;
    golden.m_locked.visible = golden.m_hint.visible = !state.isGolden;
    this.ladder.show(tables.get_hd_dengji_arr().map((row) => this.rungOf(row, state)));
  }

  private rungOf(row: PassLevelRow, { level, isGolden }: PassState): Rung {
    const states = this.pass.levelState(row.id);
    // Without a state `Number(undefined)` gives NaN, which equals neither constant, so the prize
    // is neither claimed nor due.
    const prize = (gift: number, state: unknown, isOwned: boolean): Prize => ({
      items: giftItems(gift),
      owned: isOwned,
      claimed: Number(state) === CLAIMED,
      due: Number(state) === CLAIMABLE,
      effect: 0,
    });
    // The prizes must stay in the order free, golden, because `claim` derives the track from their
    // position. At level 5 the rung of level 5 is reached and that of level 6 isn't.
    return {
      id: row.id,
      level: Number(row.level),
      reached: Number(row.level) <= level,
      isGrand: Number(row.dengjidajiang) === 1,
      prizes: [
        prize(row.gift1, states?.state1, true),
        { ...prize(row.gift2, states?.state2, isGolden), effect: Number(row.dj_tx) || 0 },
      ],
    };
  }

  private offerExp(): void {
    const { pass, looks } = this;
    const state = pass.state();
    if (!state) return;
    // Either sign of a full pass is enough: no experience missing, or the highest level reached.
    if (state.missing <= 0 || state.level >= pass.tables().GetMaxLevel()) {
      projUtils.showTip(gettext('当前特典等级已满！'));
      return;
    }
    // Built at the first tap and kept; order and data are set again at each opening, as the state
    // may have moved on.
    this.expTip ??= new PurchaseExpTip(looks.expOffer, this.skin('zhanling', 'new_ty.png'));
    this.expTip.sortingOrder = pass.expOrder;
    this.expTip.open();
    this.expTip.setData(expOffer(pass, state));
  }
}
