/*
 * Shows one mission and lets the player choose who goes on it. `slots` holds the choice: a tap on
 * a candidate or on a filled place goes through `checkRolePos`, and `updateRoleInfo` then works
 * out the chance, the time and the factors again. `setData` picks the mission and has to come
 * before `initEvent`, which draws from it. `PAIQIAN_JUDIANINFO` reads the mission again but keeps
 * the choice, except for characters who have left meanwhile. `send` passes the party to
 * `PaiQianData` and closes the window.
 */
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { UrlManager } from '@/res/urls/UrlManager';
import { BoundList } from '@/ui/widgets/BoundList';
import { GameWindowC, type ShownBy } from '@/ui/windows';
import { PaiQianData } from './PaiQianData';
import type { PaiQianJs } from './PaiQianJs';
import { PaiQianPanelMgr } from './PaiQianPanelMgr';
import { PaiQianPoint, PaiQianState } from './PaiQianPoint';
import { FactorList, fillRewards, headPicture, slotList, traitIcon } from './parts';
import { partyChance, showProbText } from './partyChance';

const VIEW = view('jiayuanxitong', 'kpqtk2');
const CARD = view('jiayuanxitong', 'candidate');

/**
 * A slot holds a character's id, `EMPTY` or `LOCKED`. Anything above 0 therefore counts as a
 * member of the party.
 */
const SLOTS = 3;
const LOCKED = -1;
const EMPTY = 0;
/** Who is listed: everybody, or those who are at home. */
const List = { ALL: 1, FREE: 2 } as const;
const FRAMES: Readonly<Record<number, string>> = { 5: 'zhiping_1', 6: 'zhiping_3' };
const PLAIN_FRAME = 'zhiping_2';

/** A mission, and the choice of who goes. */
export class jiayuan_pq_rw extends GameWindowC<ShownBy<typeof VIEW>> {
  /**
   * Field initialisers run after `super(VIEW)` has returned, so `_viewComp` can be used here.
   */
  private readonly candidates = new BoundList<PaiQianJs, ShownBy<typeof CARD>>(this._viewComp.m_n19, CARD, this, {
    draw: this.drawCandidate,
    tap: this.clickItem,
  });
  private readonly places = slotList(this._viewComp.m_n50, this, this.clickSelectRoleItem);
  private readonly factors = new FactorList(this._viewComp.m_n78, this.eL, () => this.openFactors());
  private place = '1';
  /**
   * A blank point stands for a place that isn't in the data, so the drawing code needs no check
   * for a missing one.
   */
  private point = new PaiQianPoint();
  private slots: number[] = [];
  private kind: number = List.ALL;

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    this._isUseOpenEffect = false;
    this._viewComp.m_bg.url = this.getUIPng('bfc_9');
  }

  private get party(): number[] {
    return this.slots.filter((id) => id > 0);
  }

  setData({ id }: { id: string | number }): void {
    this.place = String(id);
    this.takePoint();
    const { title, des, rewards_jc, rewards_ew, max, js } = this.point;
    const { m_n20, m_n21, m_n47, m_n63 } = this._viewComp;
    m_n20.text = title;
    m_n21.text = des;
    fillRewards(m_n47, rewards_jc);
    fillRewards(m_n63, rewards_ew);
    // Places beyond the mission's limit are locked: with `max` 2 and nobody there, the slots are
    // [0, 0, -1]. The length of `js` counts too, so a mission that holds more characters than
    // `max` has enough open places.
    this.slots = Array.from({ length: SLOTS }, (_, i) => (i < Math.max(max, js.length) ? EMPTY : LOCKED));
    this.updateInfo();
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n37, m_n53, m_n54, m_n67, m_n68, m_n69, m_n73 } = this._viewComp;
    for (const target of [m_n67, m_n68, m_n69]) this.markEvent(target, this.openFactors);
    this.markEvent(m_n54, () => this.toggleRoleList(List.ALL));
    this.markEvent(m_n53, () => this.toggleRoleList(List.FREE));
    this.markEvent(m_n37, this.send);
    this.markEvent(m_n73, this.leave);
    this.eL.addNotifyEvent(GEvent.PAIQIAN_JUDIANINFO, this.updateInfo);
    this.eL.atStop(() => {
      // The point belongs to `PaiQianData` and outlives the window, so its factors are checked
      // once more with nobody chosen.
      this.point.checkFactor([], [], [], false);
      this.factors.show([]);
    });
    // Drawn again, because effects play only once the events have begun.
    this.updateRoleInfo();
  }

  private takePoint(): void {
    // Looked up again at each update instead of kept, because new data may bring a new object for
    // the same place.
    this.point = PaiQianData.Ins.info.point[this.place] ?? new PaiQianPoint();
  }

  private updateInfo(): void {
    this.takePoint();
    // Who has just left can't go again.
    this.slots = this.slots.map((id) => (PaiQianData.Ins.info.jsOut.includes(id) ? EMPTY : id));
    // The list is filtered and sorted again, because who is away may have changed with the data.
    this.toggleRoleList(this.kind);
    const isRunning = this.point.getState === PaiQianState.doing;
    const { m_n35, m_n37 } = this._viewComp;
    m_n37.grayed = isRunning;
    // `updateRoleInfo` writes the needed time into the same text when the mission is idle, so it
    // has to run after this line, which would otherwise blank it.
    m_n35.text = isRunning ? gettext('剩余完成时间：{0}', [StringUtil.timeStamp3(this.point.getCurrTime)]) : '';
    this.updateRoleInfo();
  }

  private toggleRoleList(kind: number): void {
    this.kind = kind;
    const { jsAll, jsOut } = PaiQianData.Ins.info;
    // Candidates are ranked by their base chance at this mission's level, best first. One without
    // an entry for the level counts as 0 and goes to the end.
    const baseOf = (one: PaiQianJs) => one.gailvDic[this.point.level]?.base ?? 0;
    const listed = Object.values(jsAll).filter(({ id }) => kind === List.ALL || !jsOut.includes(id));
    // The controller's pages count from 0 and the kinds from 1.
    this._viewComp.getController('kind')!.selectedIndex = kind - 1;
    this.candidates.show(listed.sort((a, b) => baseOf(b) - baseOf(a)));
  }

  private drawCandidate(one: PaiQianJs, card: ShownBy<typeof CARD>): void {
    const isAway = PaiQianData.Ins.info.jsOut.includes(one.id);
    const skin = (name: string) => UrlManager.getMView_Skin('kaizhanxitong', `${name}.png`);
    card.m_head.url = headPicture(one.id);
    card.m_frame.url = skin(FRAMES[one.star] ?? PLAIN_FRAME);
    card.m_level.text = ` LV:${one.level}`;
    card.m_att.url = traitIcon(one.att_icon);
    card.m_zhongzu.url = traitIcon(one.zhongZu_icon);
    card.m_zhenying.url = traitIcon(one.zhenYing_icon);
    // The base is in hundredths of a percent and is cut, not rounded: 4590 is shown as 45%.
    card.m_chance.text = `${Math.trunc((one.gailvDic[this.point.level]?.base ?? 0) / 100)}%`;
    card.m_away.visible = card.m_awayText.visible = isAway;
    card.selected = this.slots.includes(one.id);
  }

  private clickItem({ id }: PaiQianJs): void {
    if (PaiQianData.Ins.info.jsOut.includes(id)) {
      use('SystemAlert').showTip(gettext('该角色已派遣在其他任务中'));
    } else if (this.point.getState !== PaiQianState.doing) {
      const isChosen = this.slots.includes(id);
      // The limit is asked only for someone new, so a chosen character can be taken out even when
      // the party is full.
      if (!isChosen && this.party.length >= this.point.max) {
        use('SystemAlert').showTip(gettext('可派遣角色已达上限'));
      } else {
        this.checkRolePos(id);
      }
    }
    // Runs after a refused tap too, so that the cards show the choice in `slots` and not the tap.
    this.candidates.show();
  }

  private clickSelectRoleItem(id: number): void {
    // Empty and locked places carry 0 and -1, and a tap on them does nothing.
    if (id <= 0) return;
    this.checkRolePos(id);
    this.candidates.show();
  }

  /** Takes a character out of its place, or puts it into the first empty one. */
  private checkRolePos(id: number): void {
    // With slots [0, 7, -1], a tap on 7 gives [0, 0, -1], and a tap on 9 gives [9, 7, -1]. The
    // others keep their places, and with no empty place left a new id is ignored.
    const own = this.slots.indexOf(id);
    const place = own >= 0 ? own : this.slots.indexOf(EMPTY);
    if (place >= 0) this.slots[place] = own >= 0 ? EMPTY : id;
    this.updateRoleInfo();
  }

  private updateRoleInfo(): void {
    const { info } = PaiQianData.Ins;
    const { m_n32, m_n33, m_n34, m_n35, m_n36 } = this._viewComp;
    for (const [i, line] of [m_n32, m_n33, m_n34].entries()) {
      // 0 and -1 aren't ids of characters, so the line of an empty or locked place stays blank.
      const member = info.jsAll[this.slots[i]!];
      line.text = member ? gettext('{0}:{1}', [member.name, member.description]) : '';
    }
    const { chance, timeDown, isTurned } = partyChance(this.point, this.party, info);
    if (this.point.getState === PaiQianState.idle) {
      // A reduction below 0 is ignored, so a party can't make the mission longer: 8 hours less 2
      // gives 6, and less -1 still gives 8.
      m_n35.text = gettext('任务完成所需时间：[color=#33dd57]{0}[/color]小时', [this.point.cd - Math.max(0, timeDown)]);
    }
    showProbText(m_n36, chance, isTurned);
    this.places.show(this.slots);
    this.factors.show(this.point.factorData);
  }

  private openFactors(): void {
    PaiQianPanelMgr.I.openMatchWin(this.place);
  }

  private send(): void {
    // The conditions are asked in turn, and the first that fails gives its tip and leaves the
    // window open with the choice intact.
    const { curr_num, total_num } = PaiQianData.Ins.info;
    const tip = (text: string) => use('SystemAlert').showTip(text);
    if (curr_num >= total_num) tip(gettext('可派遣任务已达上限'));
    else if (!this.party.length) tip(gettext('还未选择派遣角色'));
    else if (this.point.getState === PaiQianState.doing) tip(gettext('派遣正在进行中...'));
    else {
      // The request names places from 1 and leaves out the empty and locked ones: slots [0, 7, -1]
      // become { 2: 7 }.
      const chosen = this.slots.flatMap((id, i) => (id > 0 ? [[i + 1, id]] : []));
      PaiQianData.Ins.reqRenWu(this.place, Object.fromEntries(chosen));
      // Closes without waiting for the answer.
      this.leave();
    }
  }

  private leave(): void {
    this.stopEvent();
    this.hide();
  }
}
