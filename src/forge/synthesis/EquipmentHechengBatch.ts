import { App } from '@/core/App';
import { GConst } from '@/core/const/GConst';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { GameService } from '@/core/services/GameService';
import { awaits } from '@/core/services/requests';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList, itemRow } from '@/ui/widgets';
import { PopUpWin } from '@/ui/windows';
import type { ShownBy } from '@/ui/windows/createView';
import { toast } from '../smithy/feedback';
import { BaoshiBatch_Tip } from './BaoshiBatch_Tip';
import { DropDown } from './DropDown';
import { type BatchPlan, type BatchStep, FIRST_TIER, isReachable, planBatch, qualityNames, simulate } from './gemBatch';
import { Category, currentCrafter, gemColours, isOpenTo, recipeRows } from './recipes';

const VIEW = view('zhuangbei', 'plht_ty');
const CARD = view('zhuangbei', 'qualityCard');
const IDLE = -1;
/** How long the news of the bag may take after the answer. */
const BAG_NEWS = 1000;

type Card = ShownBy<typeof CARD>;

const held = (entry: number) => GameService.bag.getItemcountByBaseid(entry);

declare module '@/core/events/GEvent' {
  interface BusEvents {
    GEM_CONFIRM_BATCH: [];
    SWITCH_GEM_TYPE: [colour: number];
  }
}

/** Lifts all gems to a chosen quality, one recipe after the other, and closes when it is done or can't go on. */
export class EquipmentHechengBatch extends PopUpWin<ShownBy<typeof VIEW>> {
  private colour = 0;
  private simulation: BatchStep[] = [];
  private plan: BatchPlan = { steps: [], marks: [] };
  /** The step whose answer leads to another. */
  private stepCursor = IDLE;
  /** Whether bag changes were ignored since the window opened. */
  private hidChanges = false;
  private question: BaoshiBatch_Tip | null = null;
  private readonly colours = new DropDown(this._viewComp.m_colour, this._viewComp, (colour) =>
    this.chooseColour(colour),
  );
  private readonly qualities = new BoundList<string, Card>(this._viewComp.m_list, CARD, this, {
    draw: this.drawQuality,
    tap: this.tapQuality,
  });

  /** `onChainEnd` is called when the window closes after a chain whose bag changes were ignored. */
  constructor(private readonly onChainEnd: () => void) {
    super(VIEW, App.FUI_LAYER_SORT_6);
    this.closeBy(this._viewComp.m_btn_close);
  }

  /** Colour 0 is all colours. */
  setData(colour: number): void {
    this.colour = colour;
    const crafter = currentCrafter();
    // The server would end the batch at a recipe that is still locked, with other colours to follow.
    const rows = recipeRows(Category.GEMS, colour).filter((row) => isOpenTo(row, crafter));
    this.simulation = simulate(rows, held, (entry) => Number(itemRow(entry)?.jieshu));
    this.colours.show([gettext('全部'), ...gemColours()], colour, gettext('合成{0}宝石', this.colourName));
    this.qualities.show(qualityNames());
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addServicCommand(Cmd.req12293, this.onAnswer, GameService.bag);
    this.eL.addNotifyEvent(GEvent.GEM_CONFIRM_BATCH, this.start);
  }

  override stopEvent(): void {
    super.stopEvent();
    this.stepCursor = IDLE;
    this.simulation = [];
    GConst.IS_BATCH_GEM = false;
  }

  override close(): void {
    this.question?.close();
    super.close();
    if (this.hidChanges) this.onChainEnd();
    this.hidChanges = false;
  }

  override destroy(): void {
    this.question?.destroy();
    super.destroy();
  }

  private get colourName(): string {
    return gemColours()[this.colour - 1] ?? '';
  }

  private chooseColour(colour: number): void {
    if (colour === this.colour) return;
    GEvent.event.notifyEvent(GEvent.SWITCH_GEM_TYPE, colour);
    this.setData(colour);
  }

  private drawQuality(name: string, card: Card, quality: number): void {
    const gems = this.simulation.filter(({ tier }) => tier <= quality + FIRST_TIER);
    const best = Math.max(...gems.map(({ tier }) => tier));
    const examples = gems.filter(({ tier }) => tier === best);
    const example = examples[quality % examples.length];
    card.m_title.text = gettext('批量合成{0}的{1}宝石', [name, this.colourName]);
    card.m_icon.url = (example && itemRow(example.product)?.getIconUrl_110()) || '';
    card.grayed = !isReachable(this.simulation, quality);
  }

  private tapQuality(_name: string, _card: Card, quality: number): void {
    if (awaits(Cmd.req12293)) return;
    // An earlier chain may have stalled halfway.
    this.stepCursor = IDLE;
    this.setData(this.colour);
    if (!isReachable(this.simulation, quality)) {
      toast(gettext('没有足够的宝石进行合成'));
      return;
    }
    this.plan = planBatch(this.simulation, quality);
    this.question ??= new BaoshiBatch_Tip();
    this.question.setData(quality);
    this.question.open();
  }

  private start(): void {
    const { steps, marks } = this.plan;
    const [first] = steps;
    if (!first?.id) {
      toast(gettext('数据异常'));
      return;
    }
    this.send(0, first.num, steps.length > 1 ? marks[0]! : 0);
  }

  private send(at: number, count: number, mark: number): void {
    const { steps } = this.plan;
    GConst.IS_BATCH_GEM = at < steps.length - 1;
    this.hidChanges ||= GConst.IS_BATCH_GEM;
    this.stepCursor = GConst.IS_BATCH_GEM ? at : IDLE;
    GameService.bag.req12293(steps[at]!.id, count, mark);
  }

  private onAnswer({ piliang }: AnswerOf<12293>): void {
    const { plan } = this;
    const { steps, marks } = plan;
    const mark = Number(piliang);
    const at = this.stepCursor + 1;
    const next = mark > 0 && this.stepCursor !== IDLE ? steps[at] : undefined;
    if (!next) {
      this.close();
      return;
    }
    const isColourDone = steps[this.stepCursor]!.id === mark;
    const nextMark = (isColourDone && marks[marks.indexOf(mark) + 1]) || mark;
    const goOn = () => {
      const count = Math.floor(held(next.litem_id) / next.need);
      // A tap may have begun another batch meanwhile.
      if (this.plan !== plan) return;
      if (count < 1) this.close();
      else this.send(at, count, nextMark);
    };
    // The bag may tell a moment after the answer what has been made.
    this.eL.after(held(next.litem_id) < next.num * next.need ? BAG_NEWS : 1, goOn);
  }
}
