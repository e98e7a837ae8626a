/*
 * Draws one page of floors into a fixed row of slots that are reused for every page. show works
 * out the page from the chosen floor, stores its first floor and refills labels, pictures, badges
 * and effects from the table and the server's record. Clicks and mark translate between slot and
 * floor through that stored first floor, so show has to run before mark when the page changes.
 */
import { Rectangle } from 'pixi.js';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { ItemCells } from '@/core/widgets/ItemCells';
import { ScreenPart } from '@/ui/windows/ScreenPart';
import type { AbgrundInfo } from '../../copyRecords';
import { firstFloorOf, isBossFloor, isGiftDue, PAGE, pageOf } from '../abyssRules';
import type { AbyssView, Skin } from './abyssView';

type Effect = readonly [id: number, x: number, y: number, scale?: number];

const BOSS_EFFECT: Effect = [7086, -35, -12, 0.8];
/** The effect on a cleared floor, by its element. */
const ELEMENT_EFFECTS: Readonly<Record<number, Effect>> = {
  1: [7089, -11, 22],
  2: [7091, -11, 22],
  3: [7087, -11, 18],
  4: [7088, -14, 22],
  5: [7092, -10, 23],
  6: [7090, -10, 23],
};
const CYCLE = 2000;
/** The pictures of these effects are larger than their frames, at whose edges the grey filter would end. */
const GREY_AREA = new Rectangle(-60, -60, 260, 160);
/**
 * The slots are children with consecutive names: n31 for the first floor of the page, n32 for the
 * second, and so on.
 */
const FIRST_SLOT = 31;

/** The seven floors of a page, with their depths. */
export class FloorSlots extends ScreenPart {
  private readonly slots: AbyssView['m_n29']['m_n31'][];
  private first = 1;
  /**
   * Keys of the effects now running, kept so that the next show can remove them.
   */
  private effDic: string[] = [];

  constructor(
    private readonly view: AbyssView,
    private readonly skin: Skin,
    private readonly choose: (floor: number) => void,
  ) {
    super();
    this.slots = Array.from({ length: PAGE }, (_, k) => view.m_n29.getChild(`n${FIRST_SLOT + k}`)!);
  }

  override initEvent(): void {
    super.initEvent();
    // The floor is worked out at the moment of the click, so these listeners stay right after the
    // page turns.
    for (const [k, slot] of this.slots.entries()) this.eL.addClick(slot, () => this.choose(this.first + k));
  }

  /** Draws the page of a floor; the arrows show that gifts wait on pages before or after it. */
  show(record: AbgrundInfo, chosen: number): void {
    const { m_n29: shaft, m_n28: depths, m_n25: up, m_n26: down } = this.view;
    const next = Number(record.highest) + 1;
    shaft.visible = true;
    this.first = firstFloorOf(pageOf(chosen));
    const due = Object.keys(record.gift_list)
      .map(Number)
      .filter((floor) => isGiftDue(record, floor));
    ItemCells.addredPoint(
      up,
      due.some((floor) => floor < this.first),
    );
    ItemCells.addredPoint(
      down,
      due.some((floor) => floor >= this.first + PAGE),
    );
    // splice(0) empties the list and hands back the old keys, so effects of the previous page
    // don't stay on the reused slots.
    for (const key of this.effDic.splice(0)) this.eL.removeEffect(key);
    for (const [k, slot] of this.slots.entries()) {
      const floor = this.first + k;
      const row = LocalConfig.mWuGuang.getMapByID(floor - 1);
      const { m_n0: arrow, m_n1: light, m_label: label, m_picture, m_eff } = slot;
      const isBoss = isBossFloor(floor);
      const texts = [StringUtil.fit_00(floor), gettext('第{0}层', floor)];
      // A slot has separate labels for boss floors and others. The unused pair is blanked, since
      // the slot may have held the other kind before.
      [label.m_number.text, label.m_name.text] = isBoss ? ['', ''] : texts;
      [label.m_boss_number.text, label.m_boss_name.text] = isBoss ? texts : ['', ''];
      depths.getChild(`n${k + 1}`)!.text = String(row?.depth ?? '');
      // With 3 as the highest cleared floor, floor 4 gets arrow and light, and from floor 5 on the
      // floors that aren't boss floors use z1.png.
      arrow.visible = light.visible = floor === next;
      m_picture.url = this.skin(isBoss ? 'z3.png' : floor > next ? 'z1.png' : 'z2.png');
      m_eff.grayed = true;
      m_eff.filterArea = GREY_AREA;
      ItemCells.addredPoint(label, isGiftDue(record, floor));
      const effect = isBoss ? BOSS_EFFECT : ELEMENT_EFFECTS[Number(row?.shuxing)];
      // Only cleared floors with a known effect go on to the loop below.
      if (floor >= next || !effect) continue;
      const [id, x, y, scale = 1] = effect;
      // The slot index makes the key unique when two floors of a page share an element.
      this.effDic.push(`${id}_${k}`);
      this.eL.loopEffect(m_eff, id, x, y, `${id}_${k}`, CYCLE, scale);
    }
  }

  mark(chosen: number): void {
    for (const [k, slot] of this.slots.entries()) slot.m_chosen.visible = this.first + k === chosen;
  }
}
