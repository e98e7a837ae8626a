/*
 * Shows nine jigsaw pieces, the seven rewards for lines and the whole, and the task of one chosen
 * piece. The state of command 12845 drives it: redraw picks a piece if none is chosen, updates the
 * count and hands over to drawAll for pieces, line buttons and task. Taps either send a claim or
 * explain the reward, and the picture changes when a new state is drawn, not when the claim is
 * sent. The chosen place is kept on the page between states, so a new state doesn't move the
 * player's choice.
 */
import { toInt } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { view } from '@/engine/ui/view';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { giftItems } from '@/ui/pass/passRewards';
import { BoundList } from '@/ui/widgets/BoundList';
import { explain } from '@/ui/widgets/explain';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { AutumnPage } from './AutumnPage';
import { targetOf } from './AutumnTables';
import type { JigsawPiece } from './autumnMessages';
import { GqbbCom } from './GqbbCom';
import { GqbbData, LINES } from './GqbbData';

const VIEW = view('guoqinghuodong', 'lanmu1');
const PIECE = view('guoqinghuodong', 'puzzlePiece');
type View = ShownBy<typeof VIEW>;
type Piece = ShownBy<typeof PIECE>;

const PIECES = 9;
const SKIN = 182208;
const PASS = 210022;
const PASSES = 3;
const CLAIM = 1;
const COMPLETE = 2;
const ASK = 0;
const MARK = { effect: 8010, x: -50, y: -52, key: 'OARXZ', cycle: 1000, scale: 1 };

/** The button of each line, by its reward. */
const BUTTONS = {
  1001: 'm_row1',
  1002: 'm_row2',
  1003: 'm_row3',
  2001: 'm_column1',
  2002: 'm_column2',
  2003: 'm_column3',
  3001: 'm_all',
} as const satisfies Record<number, keyof View>;

const firstItem = (gift: number | undefined): [item: number, count: number] => {
  // Takes the first entry of a gift and splits it at the semicolons: '210001;500' becomes [210001,
  // 500]. A gift without entries gives [0, 0], and callers read item 0 as no reward.
  const [item = 0, count = 0] = giftItems(gift)[0]?.split(';').map(Number) ?? [];
  return [item, count];
};
const explainGift = ([entry, num]: [number, number]) => {
  if (entry) explain({ entry, num });
};
const isPlaced = ({ state }: JigsawPiece): boolean => Number(state) === 1;
const missionOf = ({ rw_id }: JigsawPiece) => GqbbData.I.getMissionDataById(rw_id);
const isReached = (piece: JigsawPiece): boolean => {
  // A task without a row in the table is never reached, so its piece can't be offered for
  // claiming.
  const row = missionOf(piece);
  return !!row && toInt(piece.jindu) >= targetOf(row);
};

/** A jigsaw of nine pieces: each is a task, and full rows and columns pay again. */
export class Gqbb2_OAR extends AutumnPage<View> {
  /** The place of the piece whose task shows; 0 before the first state. */
  private chosen = 0;
  private usedPasses = 0;
  private readonly portrait = new LihuiItem(this._viewComp.m_portrait);
  /**
   * States come again and again, but the portrait is loaded once. The flag is set only when the
   * skin was found, so a later state can try again.
   */
  private hasPortrait = false;
  private readonly pieces = new BoundList<JigsawPiece, Piece>(this._viewComp.m_pieces, PIECE, this, {
    draw: this.drawPiece,
    tap: this.tapPiece,
  });

  constructor(look: ViewSource<View> = VIEW) {
    super(look);
    const { _viewComp: page } = this;
    page.m_bg.url = this.picture('bg_8.png');
    page.m_frame.url = this.picture('dk_pintu.png');
    page.m_note.url = this.picture('bg_9.png');
  }

  override initEvent(): void {
    super.initEvent();
    // Object.entries gives the ids as text, hence the conversion before they are used as line
    // numbers.
    for (const [id, name] of Object.entries(BUTTONS)) {
      this.eL.addClick(this._viewComp[name], () => this.tapLine(Number(id)));
    }
    this.follow(12845, this.redraw, () => GameService.party.req_12845(ASK, ASK));
  }

  override destroy(): void {
    this.portrait.recly();
    super.destroy();
  }

  /** Completes the current task with passes. */
  useZTL(count: number): void {
    const name = LocalConfig.getItemLInfo(PASS)?.name ?? '';
    if (this.usedPasses >= PASSES) SystemAlert.showTip(gettext('{0}使用次数不足！', name));
    else if (count > GameService.bag.getItemcountByBaseid(PASS)) SystemAlert.showTip(gettext('{0}数量不足！', name));
    else GameService.party.req_12846(COMPLETE, 0);
  }

  private redraw(): void {
    const pieces = Object.values(GqbbData.I.get12845()?.tasks ?? {});
    // Only fills an empty choice: with piece 1 placed and 2 open, it becomes 2. If all are placed
    // it is the first piece, and without tasks it stays 0 and the next state tries again.
    this.chosen ||= Number((pieces.find((piece) => !isPlaced(piece)) ?? pieces[0])?.id) || 0;
    const placed = pieces.filter(isPlaced).length;
    const { m_placed: bar } = this._viewComp;
    bar.max = PIECES;
    bar.value = placed;
    bar.m_title.text = gettext('{0}/{1}', [placed, PIECES]);
    this.showPortrait();
    this.drawAll();
  }

  /**
   * Also runs after a mere tap, because another choice moves the highlight and changes the task
   * text.
   */
  private drawAll(): void {
    this.pieces.show(Object.values(GqbbData.I.get12845()?.tasks ?? {}));
    for (const id of Object.keys(BUTTONS)) this.drawLine(Number(id));
    this.drawTask();
  }

  private showPortrait(): void {
    const skin = LocalConfig.mSkin.getSkinByPfid(SKIN);
    if (this.hasPortrait || !skin) return;
    this.hasPortrait = true;
    this.portrait.preload(skin.lihui, skin.lgnum, 300, 630, 0.5, null, null, null, 1, 'open', 1);
  }

  private drawPiece(piece: JigsawPiece, view: Piece): void {
    // A piece is grey while its task is short, coloured with a red point when due, and coloured
    // without its reward once placed.
    const isDue = isReached(piece) && !isPlaced(piece);
    view.m_picture.url = this.picture(`xs_${piece.id}.png`);
    view.m_picture.grayed = !isPlaced(piece) && !isDue;
    GqbbCom.I.setIcon4Button3(view.m_reward, ...firstItem(missionOf(piece)?.gift));
    view.m_reward.visible = !isPlaced(piece);
    ItemCells.addredPoint(view, isDue);
    if (Number(piece.id) !== this.chosen) return;
    const { effect, x, y, key, cycle, scale } = MARK;
    // The highlight has one key for the whole page. Removing it first takes it off the formerly
    // chosen piece before it starts on this one.
    this.eL.removeEffect(key);
    this.eL.loopEffect(view.m_mark, effect, x, y, key, cycle, 10_000 * scale);
  }

  private tapPiece(piece: JigsawPiece): void {
    const isDue = isReached(piece) && !isPlaced(piece);
    const isCurrent = Number(piece.id) === this.chosen;
    // Claiming doesn't end the tap: a due piece that is already chosen is claimed and explained,
    // any other due piece is claimed and becomes the chosen one.
    if (isDue) GameService.party.req_12846(CLAIM, Number(piece.id));
    if (isCurrent && !isPlaced(piece)) explainGift(firstItem(missionOf(piece)?.gift));
    else {
      this.chosen = Number(piece.id);
      this.drawAll();
    }
  }

  private rewardOf(line: number): [item: number, count: number] {
    // Ids are compared as numbers, since a table cell may hold text. An unknown line ends as [0,
    // 0].
    return firstItem(GqbbData.I.getRewardsData().find(({ id }) => Number(id) === line)?.reward);
  }

  /**
   * A line is due when all its places are filled and its reward isn't marked 1. A place that is
   * absent from the state counts as a gap, and so does everything before the first state. Each id
   * in BUTTONS needs its entry in LINES.
   */
  private isLineDue(line: number): boolean {
    const { tasks, reward } = GqbbData.I.get12845() ?? { tasks: {}, reward: {} };
    const isFull = LINES[line]!.every((place) => tasks[place] && Number(tasks[place].state) !== 0);
    return isFull && Number(reward[line]) !== 1;
  }

  private drawLine(line: number): void {
    const button = this._viewComp[BUTTONS[line as keyof typeof BUTTONS]];
    const [item, count] = this.rewardOf(line);
    if (!item) console.warn('奖励配置为空！', line);
    GqbbCom.I.setIcon4Button4(button, item, count);
    const isDue = this.isLineDue(line);
    const isClaimed = Number(GqbbData.I.get12845()?.reward[line]) === 1;
    button.subject = isDue;
    // Grey covers both an unfinished line and a claimed one; the tick tells them apart. The
    // button's template must have a child named n6.
    button.getChild('n6')!.grayed = !isDue;
    button.m_tick.visible = isClaimed;
    ItemCells.addredPoint(button, isDue);
  }

  private tapLine(line: number): void {
    // Unfinished and claimed lines send nothing and only explain their reward.
    if (this.isLineDue(line)) GameService.party.req_12847(line);
    else explainGift(this.rewardOf(line));
  }

  private drawTask(): void {
    const { _viewComp: page } = this;
    // While nothing is chosen the lookup finds no piece, and the panel shows an empty text with
    // 0/0.
    const piece = GqbbData.I.get12845()?.tasks[this.chosen];
    const row = piece && missionOf(piece);
    page.m_title.text = gettext('当前任务');
    page.m_text.text = row?.task ?? '';
    const target = row ? targetOf(row) : 0;
    const isDone = !!piece && isReached(piece);
    page.m_done.visible = isDone;
    // A finished task shows its target on both sides, so 500 counted of 30 reads 30/30 rather than
    // 500/30.
    page.m_progress.text = isDone
      ? gettext('进度：[color=#33ad1f]{0}/{1}[/color]', [target, target])
      : gettext('进度：[color=#ad2b1f]{0}/{1}[/color]', [toInt(piece?.jindu) || 0, target]);
  }
}

/** The same page of the activity window. */
export class BgActivity_Gqbb2_OAR extends Gqbb2_OAR {
  constructor() {
    // Only the template differs, so that one must carry the same child names as the view it
    // replaces.
    super(view('huodong_new', 'lanmu1'));
  }
}
