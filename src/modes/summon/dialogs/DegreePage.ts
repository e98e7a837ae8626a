/*
 * Lists an event's difficulties and lets the player pick an unlocked one. A tap only changes
 * `selID` and redraws the rows; the event's data takes the choice when the page stops, and the
 * `chosen` event follows. Until a tap, the mark sits on the difficulty that the data already
 * holds.
 */
import { raise } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { TabSub } from '@/ui/windows/TabSub';
import { looksOf, type SummonLooks } from '../looks';
import type { SummonProfile } from '../profiles';

/**
 * Stands for no tap yet; `decide` stores only ids above 0, so it never reaches the data.
 */
const NONE = -1;

/** The difficulties. The choice counts once the page is left. */
export class DegreePage extends TabSub<ShownBy<SummonLooks['degrees']>> {
  private selID = NONE;
  private readonly rows: BoundList<number, ShownBy<SummonLooks['degree']>>;

  constructor(private readonly profile: SummonProfile) {
    super(looksOf(profile).degrees);
    this.align_y = TabSub.ALIGN_Y_CENTER;
    const view = this.viewComp();
    view.m_n4.setVirtual();
    view.m_n1.text = gettext('{{0}}', [gettext('{0}等级', [profile.texts.MONSTER_NAME])]);
    this.rows = new BoundList(view.m_n4, looksOf(profile).degree, this, { draw: this.drawRow, tap: this.choose });
    profile.data().search_curMonsterLv();
  }

  override initEvent(): void {
    super.initEvent();
    // Forgets an earlier tap, so the mark starts from the stored difficulty again.
    this.selID = NONE;
    this.eL.addNotifyEvent(this.profile.events.degree, this.draw);
    this.eL.atStop(this.decide);
    this.draw();
    const { id_nextCall_nandu } = this.profile.data();
    // Leaves one row visible above the chosen one: index 4 scrolls to 3. Index 0 and an id that
    // isn't listed (-1) would go below zero and are held at the top.
    this.rows.list.scrollToView(Math.max(0, this.rows.items.indexOf(id_nextCall_nandu) - 1), false, true);
  }

  private draw(): void {
    this.rows.show(this.profile.data().difficultyIds());
  }

  private drawRow(id: number, cell: ShownBy<SummonLooks['degree']>): void {
    const data = this.profile.data();
    const difficulty = data.zd(id);
    const isLocked = id > data.id_maxCall_nandu;
    // A locked row is never marked, even if the stored id points to it.
    const isChosen = !isLocked && id === (this.selID === NONE ? data.id_nextCall_nandu : this.selID);
    cell.m_emblem.url = UrlManager.getMView_Skin(this.profile.pack, 'emblem.png');
    cell.m_n0.text = difficulty?.level ?? '';
    cell.m_n1.text = difficulty?.open ?? '';
    cell.m_n2.text = isLocked ? gettext('未解锁') : isChosen ? gettext('已选择') : '';
    cell.m_n8.visible = isLocked;
    cell.selected = isChosen;
  }

  private choose(id: number): void {
    if (id > this.profile.data().id_maxCall_nandu) projUtils.showTip(gettext('这个难度尚未解锁'));
    else this.selID = id;
    // Also redraws after a refused tap, so the marks follow the data and not the tap.
    this.rows.show();
  }

  private decide(): void {
    const { profile, selID } = this;
    // Stored before the event is raised, so listeners already read the new difficulty. The event
    // is raised without a tap as well and is no proof of a change.
    if (selID > 0) profile.data().id_nextCall_nandu = selID;
    raise(profile.events.chosen);
    use('GameSoundManager').I.closeSound();
  }
}
