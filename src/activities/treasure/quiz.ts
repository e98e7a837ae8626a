/*
 * Shows an event's quiz: the rewards and a start button, and while a quiz runs, its question.
 * Opening the page asks the server for the state, and starting or answering sends the same request
 * with another number. The answer is kept in GameService.treasure.jinbangdtInfo, from which the
 * page decides whether a question shows and fills the panel. The panel shuffles the answers, so a
 * tap is turned back into the table's number before it is sent.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { EventRewardRow } from '@/config/tables/GiftConfig';
import { GConst } from '@/core/const/GConst';
import { Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { random } from '@/engine/random';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { Scope, ShownBy } from '@/ui/windows';
import type { QuizState } from '../treasureMessages';
import { firstOf, showItem, showTip } from './goods';
import { TreasurePage } from './TreasureWindow';

const QUIZ = view('jinbangtiming', 'huodong03');
const TIER = view('jinbangtiming', 'tier');

/** Coins that a quiz costs. */
const NEED_BI = 10;
/**
 * Goes out in place of an answer's number, so it has to differ from 1 to 4 and from 0, which only
 * asks.
 */
const START = -1;
const ANSWERS = [1, 2, 3, 4] as const;

/** The four numbers in any order, each order equally likely. */
function shuffled(): number[] {
  // A copy, because splice empties it. With random() at 0.5 throughout, the steps take the items
  // at 2, 1, 1 and 0, which gives 3, 2, 4, 1.
  const left: number[] = [...ANSWERS];
  return ANSWERS.map(() => left.splice(Math.floor(random() * left.length), 1)[0]!);
}

/** The question that is asked. A button carries the number of its answer in the table, wherever it stands. */
class JinbangDatiPanel {
  /**
   * The answer number at each place. With 3, 1, 4, 2 the first button shows ans3, and a tap on it
   * sends 3.
   */
  private order: readonly number[] = ANSWERS;
  private shown = '';

  constructor(
    private readonly view: ShownBy<typeof QUIZ>['m_question'],
    private readonly eL: Scope,
  ) {}

  private get buttons() {
    const { m_answer0, m_answer1, m_answer2, m_answer3 } = this.view;
    return [m_answer0, m_answer1, m_answer2, m_answer3];
  }

  setDataTest(next: number, time: number, index: number, correct: number): void {
    const question = LocalConfig.mGift.getTopicByid(next);
    // A question that the table lacks leaves the panel as it was.
    if (!question) return;
    // Shuffles the answers for a new question only: the server may send the same one again.
    if (this.shown !== `${next} ${index}`) this.order = shuffled();
    // Has to follow the comparison above: set earlier, the key would match itself and nothing
    // would be shuffled.
    this.view.subject = this.shown = `${next} ${index}`;
    const { m_correct, m_text } = this.view;
    m_correct.text = gettext('已答对:{0}题', [correct]);
    m_text.text = gettext('第{0}题：{1}', [index, question.tittle]);
    for (const [i, button] of this.buttons.entries()) {
      const answer = question[`ans${this.order[i]}` as 'ans1'];
      button.selected = false;
      button.text = gettext('{0}、{1}', [GConst.TITLE_Q[i]!, answer]);
    }
    this.eL.countDown(time, this.showTime);
    // The row is one above the count of right answers: 0 right looks up row 1, 3 right row 4.
    const tier = LocalConfig.mGift.getAnsByid(Number(correct) + 1);
    if (tier) showItem(this.view.m_cell, firstOf(tier.gifts).entry, firstOf(tier.gifts).num);
  }

  /** A tap before the next question shows would answer that one, unseen. */
  answer(place: number): void {
    if (!awaits(Cmd.reqJinbangAnswer)) GameService.treasure.reqJinbangAnswer(this.order[place]);
  }

  showReward(): void {
    const tier = LocalConfig.mGift.getAnsByid(Number(GameService.treasure.jinbangdtInfo?.correct) + 1);
    if (tier) showTip(firstOf(tier.gifts).entry, firstOf(tier.gifts).num);
  }

  /**
   * An arrow function keeps its object when the countdown calls it.
   */
  private readonly showTime = (left: number): void => {
    this.view.m_time.text = gettext('剩余时间:{0}秒', [left]);
  };
}

/** The quiz: what it pays, and the way into it; while one runs, its question. */
export class JinbangAns_Sub extends TreasurePage<ShownBy<typeof QUIZ>> {
  private tiers!: BoundList<EventRewardRow, ShownBy<typeof TIER>>;
  private panel!: JinbangDatiPanel;

  constructor() {
    super(QUIZ, 'bg4.png');
  }

  protected override initComp(panel: ShownBy<typeof QUIZ>): void {
    super.initComp(panel);
    panel.m_question.m_bg.url = this.picture('bg8.png');
    this.panel = new JinbangDatiPanel(panel.m_question, this.eL);
    this.tiers = new BoundList<EventRewardRow, ShownBy<typeof TIER>>(panel.m_list, TIER, this, {
      draw: ({ miaohsu, gifts }, row) => {
        row.m_name.text = miaohsu;
        showItem(row.m_cell, firstOf(gifts).entry, firstOf(gifts).num);
      },
      tap: ({ gifts }) => showTip(firstOf(gifts).entry, firstOf(gifts).num),
    });
    // Copied first, as reverse works in place and would turn the array that the table hands out.
    this.tiers.show([...LocalConfig.mGift.getAnsRewardArr()].reverse());
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_start, m_question } = this.view;
    const { m_answer0, m_answer1, m_answer2, m_answer3, m_cell } = m_question;
    this.eL.addClick(m_btn_start, this.start);
    for (const [place, button] of [m_answer0, m_answer1, m_answer2, m_answer3].entries()) {
      this.eL.addClick(button, () => this.panel.answer(place));
    }
    this.eL.addClick(m_cell, () => this.panel.showReward());
    // Listens before the request below goes out. Until its answer comes, takeState shows what is
    // already kept.
    this.eL.addServicCommand(Cmd.reqJinbangAnswer, this.takeState, GameService.treasure);
    this.followGoods(this.showCoins);
    this.takeState();
    GameService.treasure.reqJinbangAnswer(0);
  }

  private showCoins(): void {
    const held = GameService.bag.getItemcountByBaseid(GConst.JINBANG_COIN);
    this.view.m_coins.text = gettext('金榜题名（{0}/{1}）', [held, NEED_BI]);
    // 10 coins show green and 9 red, the same limit that start checks.
    this.view.m_coins.color = held >= NEED_BI ? '#2fbf4f' : '#d8402f';
  }

  private start(): void {
    if (GameService.bag.getItemcountByBaseid(GConst.JINBANG_COIN) < NEED_BI) {
      use('SystemAlert').showTip(gettext('道具不足无法开始答题'));
    } else {
      GameService.treasure.reqJinbangAnswer(START);
    }
  }

  private takeState(): void {
    // Before the first answer nothing is kept. The fallback's next of 0 hides the question, so its
    // missing fields go unread.
    const { next, time, index, correct } = GameService.treasure.jinbangdtInfo ?? ({ next: 0 } as QuizState);
    const isRunning = Number(next) > 0;
    this.showCoins();
    this.view.m_question.visible = isRunning;
    if (isRunning) this.panel.setDataTest(next, time, index, correct);
  }
}
