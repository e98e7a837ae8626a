import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import { Ev } from '@/engine/events';
import type { UIComponent, UIList, UILoader, UIObject, UIText } from '@/engine/ui';
import { cacheCDN } from '@/res/loaders/cacheCDN';
import { explain } from '@/ui/widgets/explain';
import { playUISound } from '../widgets/uiSound';
import { ScreenPart } from '../windows/ScreenPart';

/** What one track gives at one level. */
export interface Prize {
  /** Entries "item;count". */
  items: readonly string[];
  /** The track is free, or bought. */
  owned: boolean;
  claimed: boolean;
  /** It can be claimed; without it, what is reached, owned and not claimed yet. */
  due?: boolean;
  /** Loops on its cells; 0 for none. */
  effect: number;
}

export interface Rung {
  id: number;
  level: number;
  reached: boolean;
  isGrand: boolean;
  /** By track, the free one first. */
  prizes: readonly Prize[];
}

/** A level of the list, or the preview: see `content/ui/kit/pass/ladder`. Its lists are named `track0`, `track1`, … */
export type RungView = UIComponent & { m_bg: UILoader; m_level: UIText; m_mask: UIObject };
type PrizeView = UIComponent & { m_item: UIComponent; m_mark: UILoader; m_effect: UIComponent };

export interface LadderOptions {
  /** Begins the keys of its effects. */
  name: string;
  /** Addresses of the grounds. */
  rungPicture: string;
  previewPicture: string;
  effectPlace(effect: number): readonly [x: number, y: number, scale: number];
  claim(rung: Rung, track: number): void;
  /** Over the preview; where it says nothing, from which level on its rewards can be claimed. */
  previewText?: string;
  /** The preview only shows its rewards. */
  isPreviewFixed?: boolean;
  /** Names a level in the list; "{0}级" without it. */
  levelText?: string;
  /** The `TipMode` of the tips of its items. */
  tipMode?: number;
  /** Opens at the first level, whatever can be claimed. */
  isStill?: boolean;
}

const EFFECT_CYCLE = 1000;
const BADGE_INSET = 22;
const PREVIEW = 'preview';

const isClaimable = (rung: Rung, prize: Prize): boolean => prize.due ?? (rung.reached && prize.owned && !prize.claimed);

/** The levels of a pass with their rewards by track, and beside them the next grand prize. A tap claims or explains. */
export class Ladder extends ScreenPart {
  private rungs: readonly Rung[] = [];
  /** The level in the preview; -1 for none. */
  private previewed = -1;
  private readonly taps = new WeakMap<UIObject, () => void>();
  /** By key: the rung that an effect was played on last. A virtual list shows one level after the other in it. */
  private readonly effects = new Map<string, RungView>();

  constructor(
    private readonly list: UIList,
    private readonly preview: RungView,
    private readonly options: LadderOptions,
  ) {
    super();
    list.setRenderer(this.drawRung, this);
    preview.m_bg.url = options.previewPicture;
    preview.m_mask.visible = false;
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addEvent(this.list.scrollPane!, Ev.SCROLL, this.followScroll);
  }

  /** The first levels that are shown open at the earliest reward to claim, else at the level reached. */
  show(rungs: readonly Rung[]): void {
    const isFirst = !this.rungs.length && !this.options.isStill;
    this.rungs = rungs;
    this.list.numItems = rungs.length;
    if (isFirst) {
      const due = rungs.findIndex((rung) => rung.prizes.some((prize) => isClaimable(rung, prize)));
      this.list.scrollToView(due < 0 ? rungs.findLastIndex(({ reached }) => reached) : due, false, true);
    }
    this.showPreview(this.nextGrand() ?? rungs.find(({ level }) => level === this.previewed));
  }

  private nextGrand(): Rung | undefined {
    const last = this.list.inView().at(-1) ?? 0;
    return last > 0 ? this.rungs.find(({ isGrand, level }) => isGrand && level >= last) : undefined;
  }

  private followScroll(): void {
    const next = this.nextGrand();
    if (next?.level !== this.previewed) this.showPreview(next);
  }

  private showPreview(rung: Rung | undefined): void {
    if (!rung) return;
    this.previewed = rung.level;
    this.preview.m_level.text = gettext(this.options.previewText ?? '{0}级可领', rung.level);
    this.drawPrizes(this.preview, rung, PREVIEW);
  }

  private drawRung(index: number, view: RungView): void {
    const rung = this.rungs[index]!;
    view.m_bg.url = this.options.rungPicture;
    view.m_level.text = gettext(this.options.levelText ?? '{0}级', rung.level);
    view.m_mask.visible = !rung.reached;
    this.drawPrizes(view, rung, String(index));
  }

  private drawPrizes(view: RungView, rung: Rung, place: string): void {
    for (const [key, shown] of this.effects) {
      if (shown !== view) continue;
      this.eL.removeEffect(key);
      this.effects.delete(key);
    }
    let played = 0;
    for (const [track, prize] of rung.prizes.entries()) {
      const cells = view.getChild<UIList>(`track${track}`)!;
      cells.numItems = prize.items.length;
      cells.onClickItem(this.tapCell, this);
      for (const [index, entry] of prize.items.entries()) {
        const cell = cells.itemView<PrizeView>(index)!;
        this.drawCell(cell, entry, rung, track, place === PREVIEW && !!this.options.isPreviewFixed);
        if (!prize.effect) continue;
        const key = `${this.options.name}_${place}_${played++}`;
        this.effects.set(key, view);
        this.playEffect(cell, prize.effect, key);
      }
    }
  }

  private drawCell(cell: PrizeView, entry: string, rung: Rung, track: number, isFixed: boolean): void {
    const prize = rung.prizes[track]!;
    const isDue = !isFixed && isClaimable(rung, prize);
    const [item = 0, num = 0] = entry.split(';').map(Number);
    const isOpen = rung.reached && prize.owned;
    projUtils.kvl_commonItem(cell.m_item, item, num);
    cell.m_item.alpha = isOpen && prize.claimed ? 0.55 : 1;
    cell.getController('state')!.selectedPage = isOpen ? 'open' : 'locked';
    cell.m_mark.url = isOpen && !prize.claimed ? '' : cacheCDN.common().markUrl(isOpen ? 'new1.png' : 'new0.png');
    ItemCells.addredPoint(cell, isDue, cell.width - BADGE_INSET, -6);
    cell.subject = `${rung.id} ${isDue}`;
    this.taps.set(cell, () => {
      if (isDue) this.options.claim(rung, track);
      else explain({ entry: item, num }, { mode: this.options.tipMode });
    });
  }

  private playEffect(cell: PrizeView, effect: number, key: string): void {
    const [x, y, scale] = this.options.effectPlace(effect);
    this.eL.loopEffect(cell.m_effect, effect, x, y, key, EFFECT_CYCLE, scale);
  }

  private tapCell(cell: UIObject): void {
    playUISound('CLICK_GOODS_EFFECT');
    this.taps.get(cell)?.();
  }
}
