/*
 * Presents a waiting fight with its party, rewards and price of fleeing, and leads on to the
 * line-up module or to an escape. initModule resets the window for a kind of fight, and initEvent
 * starts a chain of requests: 1940 brings the line-up, then 12911 the fight, then 12900 the
 * difficulty if it isn't known yet. get12911 is the meeting point, which draws once enough has
 * come and otherwise asks for what is lacking. A 12904 message of 1 closes the window.
 */
import { toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { BasicRule } from '@/config/rules/BasicRule';
import { App } from '@/core/App';
import { Cmd } from '@/core/net/messages';
import { openModule } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { CommonNewItemList } from '@/ui/widgets/CommonNewItemList';
import type { ShownBy } from '@/ui/windows/createView';
import { type Fighter, fightingParty } from '../../shared/party';
import { fightGift } from '../data/difficulty';
import type { BoardProfile } from '../profiles';
import { type Affix, bossAffixes } from './affixes';
import { BoardPopUp } from './BoardPopUp';

const VIEW = view('dafuweng', 'dafuweng_sj_ty');
const FIGHTER = view('dafuweng', 'fighter');
const AFFIX = view('dafuweng', 'affix');

const LINE_UP = 9;
const HELP_RAISED = 236;
/**
 * Both go out as 12911, so the answer to an escape passes through get12911 as well.
 */
const Fight = { ask: 0, escape: 2 } as const;
const SETTLED = 1;
const DOUBLED = 1;
/**
 * Compared with the type in the 12911 data. The window's own kind is counted separately: there, 3
 * is the last boss.
 */
const ORDINARY = 3;

/** An ordinary fight, a boss, the last boss. */
const KINDS = {
  1: { page: 'normal', title: () => gettext('遭遇战斗'), lineUp: BasicRule.kzzb_6_dfwMx },
  2: { page: 'boss', title: () => gettext('遭遇首领'), lineUp: BasicRule.kzzb_6_dfwMx },
  3: { page: 'final', title: () => gettext('终极首领'), lineUp: BasicRule.kzzb_7_dfwBoss },
} as const;
type Kind = keyof typeof KINDS;

/**
 * Cuts off fractions of a percent: 8765 gives 87.
 */
const toPercent = (tenThousandths: number): number => Math.trunc(tenThousandths / 100);

/** Which of the prices of fleeing applies to a fight of that type. */
export const escapePrice = (type: number, isRaised: boolean): number =>
  (Number(type) === ORDINARY ? 0 : 2) + Number(isRaised);

/** A fight that waits on a node: who fights for what, and the ways out of it. */
export class FightWindow extends BoardPopUp<ShownBy<typeof VIEW>, { type: number }> {
  private readonly party: BoundList<Fighter, ShownBy<typeof FIGHTER>>;
  private readonly affixes: BoundList<Affix, ShownBy<typeof AFFIX>>;
  private readonly rewards = new CommonNewItemList(this._viewComp.m_rewards);
  private kind: Kind = 1;
  /** Null until the line-up has come. */
  private fighters: readonly Fighter[] | null = null;

  constructor(board: BoardProfile) {
    super(VIEW, board);
    const { m_party, m_curses, m_tipText } = this._viewComp;
    this.party = new BoundList(m_party, FIGHTER, this, { draw: this.drawFighter });
    this.affixes = new BoundList(m_curses, AFFIX, this, {
      draw: ({ icon }, cell) => (cell.m_icon.url = this.loadUIPng('dixiacheng_fuben', `tb${icon}`)),
    });
    m_tipText.text = LocalConfig.mExplain[HELP_RAISED]?.Explain ?? '';
    this.closeBy(this._viewComp.m_btn_close);
  }

  /** Whether the party and the rewards are known. */
  get isWhole(): boolean {
    // The list is empty from clear until get12911 fills it.
    return this.party.items.length > 0;
  }

  override initModule(params: { type: number }): void {
    super.initModule(params);
    // Must be 1, 2 or 3, since KINDS is indexed with it unchecked.
    this.kind = params.type as Kind;
    // Makes get12911 wait for a new line-up instead of drawing the party of the previous fight.
    this.fighters = null;
    this.clear();
    const { page, title } = KINDS[this.kind];
    const { m_kind, m_title, m_picture, m_boss, m_escape, m_curses } = this._viewComp;
    m_kind.selectedPage = page;
    m_title.text = title();
    m_picture.url = this.getUIPng(`zd_${this.kind}`);
    m_boss.visible = this.kind !== 1;
    m_escape.visible = this.kind !== 3;
    m_curses.visible = this.kind === 3;
    if (this.kind !== 3) return;
    // Data that is already there is drawn at once; otherwise the answer to the request reaches
    // get12902.
    if (this.state.get12902()) this.get12902();
    else GameService.party.req12902();
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    const { party, battle } = GameService;
    eL.addClick(view.m_btn_raised, () => (view.m_raiseTip.visible = true));
    eL.addClick(view.m_tipCover, this.hideTip);
    eL.addClick(view.m_btn_escape, this.escape);
    eL.addClick(view.m_btn_fight, this.prepare);
    eL.addClick(view.m_curses, () => this.board.com().showFuWengCurse(App.FUI_LAYER_ALERT, 1));
    eL.addServicCommand(Cmd.req12911, this.get12911, party);
    // The difficulty arrives with 12900, so its answer resumes the drawing that get12911 had to
    // leave unfinished.
    eL.addServicCommand(Cmd.req12900, this.get12911, party);
    eL.addServicCommand(Cmd.req12902, this.get12902, party);
    eL.addServicCommand(Cmd.req12904, this.get12904, party);
    eL.addServicCommand(Cmd.req1940, this.get1940, battle);
    eL.atStop(this.hideTip);
    this.hideTip();
    this.askParty();
  }

  override destroy(): void {
    // The reward list is taken down before the view it stands in, and not again once the window is
    // disposed.
    if (!this.disposed) this.rewards.destroy();
    super.destroy();
  }

  /** Removes what the previous fight has shown. */
  private clear(): void {
    const { m_task, m_escapeText, m_raised, m_btn_raised } = this._viewComp;
    m_task.text = m_escapeText.text = '';
    m_raised.visible = m_btn_raised.visible = false;
    this.party.show([]);
    this.affixes.show([]);
    this.rewards.setArray([]);
  }

  private askParty(): void {
    GameService.battle.req1940(LINE_UP);
  }

  private get1940(): void {
    // Stored before the fight is asked for, so that get12911 finds the fighters when the answer
    // comes.
    this.fighters = fightingParty();
    GameService.party.req12911(Fight.ask);
  }

  private get12911(): void {
    const fight = this.state.get12911();
    if (!fight) return;
    // Either answer can come before the line-up. Asking for the party restarts the chain, since
    // get1940 asks for the fight again.
    if (!this.fighters) {
      this.askParty();
      return;
    }
    const { m_raised, m_btn_raised } = this._viewComp;
    m_raised.visible = m_btn_raised.visible = Number(fight.is_up) === 1;
    this.party.show(this.fighters);
    const mode = this.state.get12900();
    // The rewards depend on the difficulty. Without it the party already shows, and the answer to
    // 12900 runs this method once more.
    if (mode) this.showContent(mode.now);
    else GameService.party.req12900();
  }

  private get12902(): void {
    // The affix list belongs to the last boss, so the answer is ignored for the other kinds.
    if (this.kind === 3) this.affixes.show(bossAffixes(this.state));
  }

  private get12904({ msg }: { msg: number }): void {
    // Other messages leave the window open.
    if (Number(msg) !== SETTLED) return;
    this.close();
    this.board.com().getDafuwengWin()?.setHpBtn(false);
  }

  private showContent(difficulty: number): void {
    const { state, _viewComp: view } = this;
    // The assertion rests on get12911, the only caller, which returns early when this data is
    // missing.
    const { type, is_up, task } = state.get12911()!;
    view.m_task.text = state.get_hd_hhyss_zhandourenwu_ById(task)?.text ?? '';
    const row = state.nandu[difficulty];
    // An unknown difficulty leaves the rewards and the price as clear left them, while the task is
    // already shown.
    if (!row) {
      console.log(`数据出错nadu：${difficulty}`);
      return;
    }
    // Fights on a node of type 1 show twice the reward counts.
    const isDoubled = Number(this.board.com().getDafuwengWin()?.getNowNode()?.type) === DOUBLED;
    const items = giftItems(fightGift(row, Number(type)));
    this.rewards.setArray(isDoubled ? items.map(twice) : items);
    // The prices stand in the order ordinary, ordinary raised, other, other raised. A raised fight
    // of type 3 takes index 1, a raised one of another type index 3. They are in hundredths of a
    // percent, so 500 reads as 5, and a missing price as 0.
    const price = toParts(state.rules?.escape_maxhp)[escapePrice(type, Number(is_up) !== 0)];
    view.m_escapeText.text = gettext('减少{0}%生命值上限', (toInt(price) || 0) / 100);
  }

  private drawFighter(fighter: Fighter, cell: ShownBy<typeof FIGHTER>, index: number): void {
    // The first fighter is the lead, and the health bars show on its cell only, as the 12911 data
    // has a single pair of values.
    const isLead = index === 0;
    const { hp_per = 0, maxhp_per = 0 } = this.state.get12911() ?? {};
    const picture = (name: string) => this.loadUIPng('kaizhanxitong', name);
    cell.m_head.url = picture(fighter.wornHead);
    cell.m_frame.url = picture(fighter.frame);
    cell.m_element.url = picture(fighter.element);
    cell.m_level.text = `Lv.${fighter.level}`;
    cell.m_caption.text = placeName(fighter, isLead);
    cell.m_lead.visible = cell.m_hp.visible = cell.m_maxhp.visible = isLead;
    cell.m_hp.value = toPercent(hp_per);
    cell.m_maxhp.value = toPercent(maxhp_per);
  }

  private hideTip(): void {
    this._viewComp.m_raiseTip.visible = false;
  }

  private escape(): void {
    // Leaves the window open; get12904 closes it.
    GameService.party.req12911(Fight.escape);
  }

  private prepare(): void {
    // A player who is fleeing can't begin the fight.
    if (awaits(Cmd.req12911)) return;
    this.close();
    openModule('kzzb', { copYtype: KINDS[this.kind].lineUp });
  }
}

function placeName({ isPet }: Fighter, isLead: boolean): string {
  // Tested first, so a pet is called one even in the first place.
  if (isPet) return gettext('宠物');
  return isLead ? gettext('主战') : gettext('随从');
}

function twice(entry: string): string {
  // An entry is an item and a count joined by a semicolon: 7;3 becomes 7;6.
  const [item, count] = entry.split(';');
  return `${item};${2 * Number(count)}`;
}
