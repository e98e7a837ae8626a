import { GEvent } from '@/core/events/GEvent';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { entriesOf } from './lineText';
import { PLOT_PACKAGE } from './views';

const VIEW = view('juqing', 'duihua_tc');
const OPTION = view('juqing', 'option');
const SECONDS_TO_CHOOSE = 30;
const SECOND = 1000;

/** The answers that a plot line offers. Left alone, it takes the first one. */
export class ChoiceList extends GameWindowE<ShownBy<typeof VIEW>> {
  private countdown = 0;
  private readonly options = new BoundList<string[], ShownBy<typeof OPTION>>(this._viewComp.m_list, OPTION, this, {
    draw: ([caption = ''], row) => {
      row.m_n0.url = this.getUI('butten2.png');
      row.m_n3.text = caption;
    },
    tap: this.choose,
  });

  /** `event` is raised on the event bus with the id of the line that was chosen. */
  constructor(
    private readonly event: 'TRIGGER_PLOT' | 'TRIGGER_PLOT_EVENT',
    order: number,
  ) {
    super(VIEW);
    this.packageName = PLOT_PACKAGE;
    this.sortingOrder = order;
    this.viewComp().m_n15.url = this.getUI('n2.png');
  }

  /** Takes "caption;line id" entries joined by "|". */
  open(talk: string): void {
    this.initEvent();
    this.setData(talk);
    this.show();
  }

  setData(talk: string): void {
    const options = entriesOf(talk);
    if (!options.length) {
      console.log('= > [ChoiceList] there are no options');
      return;
    }
    this.options.show(options);
    this.showCountdown(SECONDS_TO_CHOOSE);
    this.eL.every(SECOND, this.tick);
  }

  hideWindow(): void {
    this.stopEvent();
    this.hide();
  }

  private tick(): void {
    this.showCountdown(this.countdown - 1);
    if (this.countdown <= 0) this.choose(this.options.items[0]!);
  }

  private showCountdown(seconds: number): void {
    this.countdown = seconds;
    this._viewComp.m_txt_djs.text = gettext('（{0}秒后默认选择第一个对话！）', [seconds]);
  }

  /** Closes first: the chosen line may offer the next choice. */
  private choose([, target]: string[]): void {
    this.hideWindow();
    GEvent.event.notifyEvent(this.event, Number(target));
  }
}
