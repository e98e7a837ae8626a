/*
 * Ties the parts of the abyss window together around two values: the highest cleared floor and the
 * chosen floor. The server's record arrives through get12380, and changeFloor then draws the page
 * and hands the floor to floorAttribute, which passes it to slots, detail, challenge and layer
 * name. A tap on a slot enters at floorAttribute directly, because the page stays the same.
 * Claimed gifts are written into the shared record before the redraw, and the box and layer panels
 * are made on first use.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AbyssLayerRow } from '@/config/tables/WuGuangConfig';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { ItemCells } from '@/core/widgets/ItemCells';
import type { TouchInfo } from '@/engine/stage';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import type { AbgrundInfo } from '../../copyRecords';
import { abyssRecord, askAbyss, PACKAGE } from '../abyssData';
import { firstFloorOf, floorsOf, isBoxDue, pageOf } from '../abyssRules';
import { WuGuangShenYuanBox } from '../box/WuGuangShenYuanBox';
import { WEEKLY_BOX } from '../milestones';
import { type AbyssView, MAIN } from './abyssView';
import { Challenge } from './Challenge';
import { FloorDetail } from './FloorDetail';
import { FloorSlots } from './FloorSlots';
import { RankEntrance } from './RankEntrance';
import { WuGuangShenYuan_Layer } from './WuGuangShenYuan_Layer';

const floorCount = (): number => LocalConfig.mWuGuang.getMapMaxLen;

/** The lightless abyss: a page of floors, the chosen one at its side, the weekly box and the way to the rank. */
export class WuGuangShenYuan_MWin extends GameWindowE<AbyssView> {
  private highest_floor = 0;
  /** The number of the chosen floor; 0 until the server's record has come. */
  private chosen = 0;
  /**
   * The layer of the chosen floor. It keeps its last value when no layer covers a floor, and stays
   * null until one has been found.
   */
  private _layerData: AbyssLayerRow | null = null;
  private box_panel: WuGuangShenYuanBox | null = null;
  private layer_panel: WuGuangShenYuan_Layer | null = null;
  /**
   * Declared ahead of the parts below, as field initialisers run in order and two of them are
   * given this function.
   */
  private readonly skin = (file: string) => this.loadUI(PACKAGE, file);
  private readonly slots = new FloorSlots(this._viewComp, this.skin, (floor) => this.floorAttribute(floor));
  private readonly detail = new FloorDetail(this._viewComp, this.skin);
  private readonly challenge = new Challenge(this._viewComp);

  constructor() {
    super(MAIN);
    const { m_n0: background, m_t3 } = (this._comp = this.viewComp());
    background.url = this.skin('bg.png');
    m_t3.play();
  }

  /**
   * Before the record comes chosen is 0, which is treated as page 1.
   */
  private get curr_page(): number {
    return pageOf(Math.max(1, this.chosen));
  }

  /**
   * Once every floor is cleared this stays at the last floor instead of pointing past it.
   */
  private get nextFloor(): number {
    return Math.min(this.highest_floor + 1, floorCount());
  }

  override initEvent(): void {
    super.initEvent();
    const { eL, _viewComp: view } = this;
    const { m_n69: closeButton, m_n25: up, m_n26: down, m_n27: toNext, m_n30: box, m_n48: layer } = view;
    const { m_n47: curseButton, m_n67: secondCurse, m_n0: background, m_sx: element } = view;
    eL.addClick(closeButton, this.leave);
    eL.addClick(up, this.pageUp);
    eL.addClick(down, this.pageDown);
    eL.addClick(toNext, () => this.chosen !== this.nextFloor && this.turnTo(this.nextFloor));
    eL.addClick(box, this.openBox);
    eL.addClick(layer, this.openLayer);
    eL.addClick(curseButton, (touch: TouchInfo) => {
      // Without this the click would go on to the view, whose own listener below hides the second
      // curse again at once.
      touch.stopPropagation();
      secondCurse.visible = !secondCurse.visible;
    });
    eL.addClick(view, () => (secondCurse.visible = false));
    eL.addServicCommand(Cmd.req12380, this.get12380, GameService.copy);
    eL.addServicCommand(Cmd.req12382, this.get12382, GameService.copy);
    // Asked only after both listeners are in place, so that the answer finds them.
    askAbyss();
    eL.include(this.slots, this.challenge, new RankEntrance(view));
    eL.loopEffect(background, 7093, 300, 180, '7093', 2000, 3);
    eL.loopEffect(element, 7102, 260, 25, '7102', 1000, 2);
    eL.loopEffect(element, 7103, 238, 35, '7103', 1000, 2);
    const { I: sounds, WUGUANSHNEYUAN_BGM: music, SOUND_TYPE_BG } = use('GameSoundManager');
    // Music that is already playing isn't started afresh.
    if (sounds.curBgID !== music) sounds.playSND(music, SOUND_TYPE_BG);
  }

  override destroy(): void {
    // The panels are windows of their own, so they are destroyed along with this one. Either may
    // never have been opened.
    this.box_panel?.destroy();
    this.layer_panel?.destroy();
    super.destroy();
  }

  private get12380(record: AbgrundInfo): void {
    this.highest_floor = Number(record.highest) || 0;
    // A floor the player has already chosen survives a new record. Only the first record falls
    // back to the server's selection, and then to floor 1. The highest floor is set beforehand
    // because the redraw compares against it.
    this.changeFloor(this.chosen || Number(record.select) || 1);
    ItemCells.addredPoint(this._viewComp.m_n30, isBoxDue(record));
    if (this.box_panel?.isShowing) this.box_panel.update(record);
  }

  /**
   * One answer serves both the weekly box and the floor gifts, told apart by the id. The box only
   * loses its badge here, while a floor gift is marked as taken and the page redrawn.
   */
  private get12382({ id }: AnswerOf<12382>): void {
    const record = abyssRecord();
    if (Number(id) === WEEKLY_BOX) ItemCells.addredPoint(this._viewComp.m_n30, false);
    else if (!record) projUtils.showTip(gettext('无光深渊服务器数据为空无法换层'));
    else {
      record.gift_list[id] = '1';
      this.changeFloor(this.chosen);
    }
  }

  /** Draws the page of a floor, and chooses the floor. */
  private changeFloor(wanted: number): void {
    const record = abyssRecord();
    if (!record) {
      projUtils.showTip(gettext('无光深渊服务器数据为空\n无法改变层数'));
      return;
    }
    // Keeps the wanted floor between 1 and the last floor of the table.
    const floor = Math.max(1, Math.min(wanted, floorCount()));
    // The slots come first, since floorAttribute marks the chosen floor relative to the page drawn
    // here.
    this.slots.show(record, floor);
    this.floorAttribute(floor);
  }

  private floorAttribute(floor: number): void {
    this.chosen = floor;
    this.slots.mark(floor);
    this.detail.show(floor, floor <= this.highest_floor);
    this.challenge.show(floor, this.highest_floor);
    this.initLayer(floor);
  }

  private initLayer(floor: number): void {
    const layer = LocalConfig.mWuGuang.getLayerData().find((row) => {
      // Both ends belong to the layer.
      const [first, last] = floorsOf(row);
      return first <= floor && floor <= last;
    });
    if (!layer) return;
    this._layerData = layer;
    this._viewComp.m_n102.text = gettext('深渊层级:[color=#64f3aa]{0}[/color]', layer.cjname);
  }

  private pageUp(): void {
    if (this.curr_page === 1) projUtils.showTip(gettext('已处于最上层'));
    else this.pageChange(this.curr_page - 1);
  }

  /**
   * The page after that of the next floor is closed. With seven floors a page and 6 as the highest
   * cleared, the next floor is 7 and page 2 stays shut; clearing 7 makes it 8 and opens page 2.
   */
  private pageDown(): void {
    if (this.curr_page >= pageOf(floorCount())) projUtils.showTip(gettext('已处于最下层'));
    else if (this.curr_page >= pageOf(this.nextFloor)) projUtils.showTip(gettext('需要通关当前深渊中的首领关卡'));
    else this.pageChange(this.curr_page + 1);
  }

  private pageChange(page: number): void {
    // The page holding the next floor to clear selects that floor, other pages their first. With 9
    // as the highest cleared, turning to page 2 chooses floor 10 and turning to page 1 chooses
    // floor 1.
    this.turnTo(page === pageOf(this.highest_floor + 1) ? this.nextFloor : firstFloorOf(page));
  }

  private turnTo(floor: number): void {
    this.changeFloor(floor);
    this._viewComp.m_t3.play();
  }

  private openBox(): void {
    // Without a record there is nothing to fill the panel with, so the click does nothing.
    const record = abyssRecord();
    if (!record) return;
    this.box_panel ??= new WuGuangShenYuanBox();
    this.box_panel.open();
    this.box_panel.initPanel(record);
  }

  private openLayer(): void {
    if (!this._layerData) return;
    this.layer_panel ??= new WuGuangShenYuan_Layer();
    // The data is set anew at each opening, because the panel is kept while floor and progress may
    // have changed.
    this.layer_panel.setData(this._layerData, this.highest_floor);
    this.layer_panel.open();
  }

  private leave(): void {
    this.closeWindow();
    use('GameSoundManager').I.playMainBGM();
  }
}
