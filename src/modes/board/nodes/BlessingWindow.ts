/*
 * Shows the blessings that a node offers and sends the player's choice to take one, refresh them
 * or decline. Opening it clears the cards and asks for the carried and the offered list;
 * `get12905` then draws both the count and the cards from the board's state. Choices go out
 * through `send`, one at a time. `isRefreshing` remembers until the 12906 answer what was asked: a
 * refresh leaves the window open for new cards, any other choice closes it.
 */
import { toInt, toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoardProfile } from '../profiles';
import { BoardPopUp } from './BoardPopUp';
import { type Blessing, drawBlessing, OFFERED } from './blessingCard';

const VIEW = view('dafuweng', 'dafuweng_zf_ty');

const List = { carried: 0, offered: 1 } as const;
const Choice = { refresh: 1, take: 2, decline: 4 } as const;
const SETTLED = 1;
const REFRESH_QUESTION = 1;
/** Kinds of blessings that aren't taken any more once the run carries as many as it may. */
const LIMITED: readonly number[] = [1, 4];

/** How the cards of a new node appear. */
const REVEAL = { wait: 300, ms: 1000, x: -183, y: -100, effects: [8015, 8015, 8016], keys: 3 } as const;

/** The blessings on offer at a node: one may be taken. */
export class BlessingWindow extends BoardPopUp<ShownBy<typeof VIEW>> {
  private readonly offers = new BoundList<Blessing, ShownBy<typeof OFFERED>>(this._viewComp.m_offers, OFFERED, this, {
    draw: (blessing, card) => drawBlessing(card, blessing, this),
    tap: this.choose,
  });
  private chosen: Blessing | null = null;
  private isRefreshing = false;
  private isOffered = false;
  /** Where the run stood when the cards were last revealed. */
  private revealedAt = 0;

  constructor(board: BoardProfile) {
    super(VIEW, board);
    const { m_light, m_rewardIcon, m_rewardText, m_btn_close } = this._viewComp;
    const [item = '', count = ''] = toParts(this.state.rules?.buff_reward);
    m_light.url = this.getUIPng('light');
    // An item without a row in the table gives its own number as the icon.
    m_rewardIcon.url = this.loadSmallIcon(LocalConfig.getItemLInfo(item)?.displayid ?? item);
    m_rewardText.text = ` x${count}`;
    this.closeBy(m_btn_close);
  }

  /**
   * Without rules this is 0, so a blessing of a limited kind is then refused even to a run that
   * carries none.
   */
  private get limit(): number {
    return Number(this.state.rules?.buff_num ?? 0);
  }

  private get carried(): number {
    return this.state.get12905()?.getBuffList(List.carried).length ?? 0;
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    eL.addClick(view.m_btn_refresh, this.askRefresh);
    eL.addClick(view.m_btn_giveUp, () => this.send(Choice.decline));
    eL.addClick(view.m_btn_take, this.take);
    eL.addClick(view.m_btn_bag, this.openBag);
    eL.addServicCommand(Cmd.req12904, this.get12904, GameService.party);
    eL.addServicCommand(Cmd.req12905, this.get12905, GameService.party);
    eL.addServicCommand(Cmd.req12906, this.get12906, GameService.party);
    // The offer of the last node stays in the record until this one's has come.
    this.isOffered = false;
    this.offers.show([]);
    this.choose(null);
    this.askLists();
  }

  override destroy(): void {
    if (!this.disposed) {
      // These are the names that `reveal` gives its effects, `buffEff0` to `buffEff2`.
      for (let i = 0; i < REVEAL.keys; i++) use('EffectManager').removeLoopEffect(`buffEff${i}`);
    }
    super.destroy();
  }

  private askLists(): void {
    GameService.party.req12905(List.carried);
    GameService.party.req12905(List.offered);
  }

  /** Closes once the node is settled, also when the answer to the choice was lost with the connection. */
  private get12904({ msg }: AnswerOf<12904>): void {
    if (Number(msg) === SETTLED) this.close();
  }

  private get12905(kind: number): void {
    // The cards wait for this answer; one for the carried list may come earlier and then updates
    // the count alone. A new offer also drops the choice, which belonged to the old cards.
    if (Number(kind) === List.offered) {
      this.isOffered = true;
      this.choose(null);
    }
    const label = gettext('当前已有祝福:[color=#ff9f65]{0}/{1}[/color]', [this.carried, this.limit]);
    this._viewComp.m_carried.text = label;
    if (!this.isOffered) return;
    this.offers.show(this.state.get12905()?.getBuffList(List.offered) ?? []);
    if (this.offers.items.length) this.eL.after(REVEAL.wait, this.reveal);
  }

  private reveal(): void {
    const position = Number(this.state.get12902()?.position ?? 0);
    // Plays once for a place of the run: the first offer at place 5 stores 5, and a refresh there
    // stops here. Place 0, which also stands in for a missing answer, matches the initial value
    // and reveals nothing.
    if (position === this.revealedAt) return;
    this.revealedAt = position;
    const { x, y, ms, effects } = REVEAL;
    for (const i of this.offers.items.keys()) {
      const card = this.offers.rowAt(i);
      // Cards 0 and 1 get 8015, card 2 and any after it 8016.
      const effect = effects[i] ?? effects[2];
      if (card) use('EffectManager').playOnceUIEffect2(card, effect, x, y, ms, true, 0, `buffEff${i}`);
    }
  }

  private choose(blessing: Blessing | null): void {
    const { m_btn_take, m_offers } = this._viewComp;
    this.chosen = blessing;
    // Without this the list would still mark a card that is no longer chosen.
    if (!blessing) m_offers.selectedIndex = -1;
    m_btn_take.grayed = !blessing;
  }

  private isLimited({ id }: Blessing): boolean {
    return LIMITED.includes(toInt(this.state.buff[id]?.type));
  }

  private take(): void {
    const { chosen } = this;
    // With 5 of 5 carried, a blessing of type 1 or 4 gets a tip instead of being sent, while one
    // of type 2 still goes out.
    if (!chosen) projUtils.showTip(gettext('请选择所需黄昏预言'));
    else if (this.isLimited(chosen) && this.carried >= this.limit) {
      projUtils.showTip(gettext('当前可携带黄昏赐福已达上限，请调整已有赐福加成后再进行选择'));
    } else this.send(Choice.take, chosen.id);
  }

  private send(choice: number, id = 0): void {
    // A second choice before the answer would overwrite `isRefreshing`, and the first answer would
    // be taken for that of the wrong choice.
    if (awaits(Cmd.req12906)) return;
    this.isRefreshing = choice === Choice.refresh;
    GameService.party.req12906(choice, id);
  }

  private askRefresh(): void {
    // Checked here so that the question doesn't open in vain, and again in `send`, as time passes
    // until the player confirms.
    if (awaits(Cmd.req12906)) return;
    this.board.com().showDaFuWengPopSub('', '', '', REFRESH_QUESTION, () => this.send(Choice.refresh), null, this);
  }

  private openBag(): void {
    this.close();
    this.board.com().showDafuwengBagSub();
  }

  private get12906({ msg }: AnswerOf<12906>): void {
    // A choice that didn't go through keeps the window and its cards, so the player can choose
    // again.
    if (Number(msg) !== 1) return;
    if (this.isRefreshing) {
      this.isRefreshing = false;
      return;
    }
    this.close();
    this.board.com().getDafuwengWin()?.setHpBtn(false);
  }
}
