import { App } from '@/core/App';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { EventRank } from './EventRank';
import type { ModeRank } from './ModeRank';

const WEEKLY = 1;
/** What the note takes from the end of the list. */
const NOTE_HEIGHT = 88;

/** The ranking of a board: of the event, or of the week. The registry of the board holds it. */
export class BoardRank extends EventRank {
  private rankType = 0;

  constructor(
    event: ModeRank,
    private readonly windowsOf: 'FuWengCom' | 'SandsCom',
  ) {
    super(event);
  }

  protected override get kind(): number {
    return this.rankType;
  }

  setData({ rankType }: { rankType: number | string }): void {
    this.rankType = Number(rankType);
  }

  mShow(): void {
    this.show();
    this.initEvent();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_btn_tip1: tiers, m_note: note, m_list: list } = this._viewComp;
    tiers.visible = this.kind === WEEKLY;
    const hasNote = this.kind !== WEEKLY;
    if (hasNote !== note.visible) list.height += hasNote ? -NOTE_HEIGHT : NOTE_HEIGHT;
    note.visible = hasNote;
    note.text = clearingNote(this.event.closesAt());
    this.eL.addClick(tiers, () => use(this.windowsOf).I.showRankGift(App.FUI_LAYER_TIPS));
  }

  override destroy(): void {
    if (!this.disposed) use(this.windowsOf).I.destoryRankGift();
    super.destroy();
  }

  protected override startCountdown(): void {
    const { m_txt_time: time, m_btn_tip: rewards } = this._viewComp;
    if (this.kind === WEEKLY) time.visible = rewards.visible = false;
    else super.startCountdown();
  }
}

/** A ranking that closes at midnight stands until the end of the day before. */
function clearingNote(closesAt: number): string {
  const date = new Date(closesAt - 1);
  const day = gettext('{0}月{1}日', [date.getMonth() + 1, date.getDate()]);
  return gettext('*[color=#7ae84e]{0}[/color]后将[color=#7ae84e]清空排行榜数据[/color]\n并且开启每周排行榜', day);
}
