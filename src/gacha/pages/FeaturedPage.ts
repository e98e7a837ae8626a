import type { Cell } from '@/config/archive/cells';
import { clearSides } from '@/core/launch/clearSides';
import { GameService } from '@/core/services/GameService';
import { Ev } from '@/engine/events';
import { DESIGN_HEIGHT, DESIGN_WIDTH, stage } from '@/engine/stage';
import type { UIComponent, view } from '@/engine/ui';
import { LihuiItem } from '@/ui/widgets/LihuiItem';
import type { ShownBy, ViewSource } from '@/ui/windows/createView';
import { LazyPage } from '@/ui/windows/LazyPage';
import { characterOf, skin, viewCharacter } from '../lookups';
import type { Pool, PoolInfo } from '../pools';

export type Showcase = ShownBy<ReturnType<typeof view<'chouka', 'zujian_23'>>>;

export interface FeaturedOptions<V extends UIComponent> {
  pool: Pool;
  layout: ViewSource<V>;
  /** The part of the layout that presents the character. */
  showcase(panel: V): Showcase;
  featured(info: PoolInfo): { goodid: Cell; lihui: Cell } | undefined;
  /** Draws what the layout has besides: the end time, and the view before a choice. */
  drawRest(panel: V, info: PoolInfo): void;
  setUp?(panel: V): void;
  /** The answer to a choice of the character. */
  redrawOn?: 2630 | 2631;
}

/** From the middle of the ground, as it is drawn. */
const FEET = { x: 280, y: 660 };
const PORTRAIT_SCALE = 0.77;

/** The page of a pool that features one character: its art, its portrait and a button to its details. */
export class FeaturedPage<V extends UIComponent> extends LazyPage<V, PoolInfo> {
  private _lihuiItem: LihuiItem | null = null;

  constructor(private readonly options: FeaturedOptions<V>) {
    super(options.layout);
  }

  protected initComp(panel: V): void {
    panel.makeFullScreen();
    clearSides(panel);
    this.options.setUp?.(panel);
  }

  override initEvent(): void {
    super.initEvent();
    const { showcase, redrawOn } = this.options;
    const { m_n22: details, m_t0: entrance } = showcase(this.view);
    this.eL.addClick(details, this.openDetails);
    if (redrawOn) this.eL.addServicCommand(redrawOn, this.updateMv, GameService.activity);
    this.eL.addEvent(this.view, Ev.SIZE_CHANGED, this.placePortrait);
    entrance.play();
    this.eL.atStop(() => {
      entrance.stop(true);
      this._lihuiItem?.recly();
      this._lihuiItem = null;
    });
  }

  override setData(info: PoolInfo): void {
    const { featured, drawRest, showcase } = this.options;
    drawRest(this.view, info);
    const row = featured(info);
    if (!row) return;
    const { m_bg, m_n25: banner, m_heading, m_hero, m_about, m_rolel: holder } = showcase(this.view);
    m_bg.url = skin(`bg_${row.lihui}`);
    banner.url = skin(`y${row.lihui}`);
    m_heading.url = skin(`title${row.lihui}`);

    const role = characterOf(row);
    if (!role || this._lihuiItem?.getLgid_load() === String(role.lgid)) return;
    m_hero.text = role.name;
    m_about.text = role.txt;
    this._lihuiItem ??= new LihuiItem(holder);
    this._lihuiItem.preload(role.lgid, role.lgnum, 0, 0, PORTRAIT_SCALE);
    this.placePortrait();
  }

  /** The ground grows with the stage, and the portrait with the circle on it. */
  private placePortrait(): void {
    const { m_rolel: holder } = this.options.showcase(this.view);
    const { stageWidth, stageHeight } = stage;
    const scale = Math.max(stageWidth / DESIGN_WIDTH, stageHeight / DESIGN_HEIGHT);
    holder.scale.set(scale);
    holder.setXY(stageWidth / 2 + FEET.x * scale, stageHeight / 2 + FEET.y * scale);
  }

  private updateMv(): void {
    const info = GameService.activity.mingyunChoukaInfo;
    if (info) this.setData(info);
  }

  private openDetails(): void {
    const info = GameService.activity.mingyunChoukaInfo;
    if (info) viewCharacter(this.options.featured(info), this.options.pool);
  }
}
