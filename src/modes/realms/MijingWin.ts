/*
 * Lists the challenge modes as gates, open ones first, and leads into the one tapped. The verdicts
 * are taken once, when the window is built, and serve the sorting, the locks and the taps alike.
 * The gates appear as soon as the dungeon information is there; showing them also asks for the
 * trial tower's rewards if it is open. Those replies can only switch the tower's red dot on.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { REALM_POINTS } from '@/core/const/realmPoints';
import { GEvent } from '@/core/events/GEvent';
import { type AnswerOf, Cmd } from '@/core/net/messages';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { GameWindowE } from '@/ui/windows/GameWindowE';
import { MijingEvent, Unlock } from './MijingEvent';

const VIEW = view('mijing', 'main');
const CELL = view('mijing', 'cell');
const SECRET_REALMS = 1;
const TRIAL_TOWER = 4;
/** On the arch, between its gem and the explanation. */
const DOT = [186, 22] as const;
/** What 12438 is asked with, and answers when a reward waits. */
const TOWER_REWARD = -1;

/** Open entries come first; one without a verdict comes last. */
function realms() {
  // The verdicts sort as 1 open, 0 locked, -2 unknown. An undefined verdict becomes -3, since
  // subtracting undefined would give NaN and spoil the order.
  return (LocalConfig.mCopy.getMijingDicByCanshu(SECRET_REALMS) ?? [])
    .filter((row) => Number(row.show) === 0)
    .map((row) => ({ ...row, unlock: MijingEvent.unLock(row.id) ?? Unlock.UNKNOWN - 1 }))
    .sort((a, b) => b.unlock - a.unlock);
}

type Realm = ReturnType<typeof realms>[number];

/** The lobby of the challenge modes: a gate for each. */
export class MijingWin extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly realms = realms();
  private readonly gates = new BoundList(this._viewComp.m_list, CELL, this, {
    draw: this.drawGate,
    taps: { m_gate: this.enter, m_btn_explain: this.explain },
  });
  /**
   * Once true it stays so for the life of this window.
   */
  private isTowerDue = false;

  constructor() {
    super(VIEW);
    this.packageName = 'mijing';
    this.viewComp().m_bg_1.url = this.getUIPng('bg_1');
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.MIJING_BGM, sounds.SOUND_TYPE_BG);
  }

  override initEvent(): void {
    super.initEvent();
    const { eL } = this;
    const { copy, trialTower } = GameService;
    eL.addClick(this._viewComp.m_btn_close, this.goBack);
    eL.addServicCommand(Cmd.req12311, this.showGates, copy);
    // The same condition guards the requests in `showGates`, so they are sent only when these
    // handlers exist.
    if (this.isTowerOpen) {
      eL.addServicCommand(Cmd[12430], this.get12430, trialTower);
      eL.addServicCommand(Cmd[12438], this.get12438, trialTower);
    }
    // Has to follow the tower handlers, because `showGates` may send the tower requests straight
    // away. Without the information it is requested, and the reply to 12311 shows the gates.
    if (copy.dungeonsInfo) this.showGates();
    else copy.req12311(0);
    eL.addNotifyEvent(GEvent.RED_POINT_CHANGE, () => this.gates.show());
  }

  private get isTowerOpen(): boolean {
    return this.realms.some(({ id, unlock }) => Number(id) === TRIAL_TOWER && unlock === Unlock.OPEN);
  }

  private showGates(): void {
    this.gates.show(this.realms);
    if (!this.isTowerOpen) return;
    GameService.trialTower.req12430(0);
    GameService.trialTower.req12438(TOWER_REWARD);
  }

  private drawGate(realm: Realm, cell: ShownBy<typeof CELL>): void {
    const { m_gate: gate, m_btn_explain: explainButton } = cell;
    const isLocked = realm.unlock !== Unlock.OPEN;
    gate.m_picture.url = this.getUIPng(`dt_${realm.png}`);
    gate.m_picture.grayed = gate.m_lock.visible = isLocked;
    gate.m_lock.url = this.getUIPng('img_suo');
    gate.m_condition.text = realm.condition_txt;
    gate.m_caption.text = realm.name;
    gate.m_motto.text = realm.txt_1;
    explainButton.visible = !!Number(realm.explain);
    const isLit = GameService.myDetail.redP.isAnyLit(REALM_POINTS[Number(realm.id)] ?? []);
    // The tower has a second source for its dot, the replies about rewards; other gates rely on
    // their red points alone.
    const isDue = isLit || (this.isTowerDue && Number(realm.id) === TRIAL_TOWER);
    // A locked gate gets no dot, even when something waits behind it.
    OtherUtil.addredPoint(gate, !isLocked && isDue, ...DOT);
  }

  private get12430({ id }: AnswerOf<12430>): void {
    if (Number(id) !== 0) return;
    const overview = GameService.trialTower.getOverviewData();
    const gifts = Object.entries(overview?.gift_list ?? {});
    // A reward waits when a floor is reached and its gift not taken. At level 30, gifts of { 10:
    // 1, 20: 0, 40: 0 } mark the tower because of floor 20; floor 40 is still too high.
    if (gifts.some(([floor, taken]) => Number(taken) === 0 && Number(overview?.level) >= Number(floor)))
      this.markTower();
  }

  private get12438({ ret }: AnswerOf<12438>): void {
    if (Number(ret) === TOWER_REWARD) this.markTower();
  }

  private markTower(): void {
    this.isTowerDue = true;
    // Draws the gates again so that `drawGate` sees the new flag.
    this.gates.show();
  }

  /**
   * A gate that isn't open answers with its condition; an open one without a target does nothing.
   */
  private enter({ unlock, condition_txt, clickTarget, clickParam }: Realm): void {
    if (unlock !== Unlock.OPEN) SystemAlert.showTip(condition_txt);
    else if (clickTarget) openTarget(clickTarget, clickParam);
  }

  private explain({ explain }: Realm): void {
    // An entry with 0 has no explanation, and `drawGate` hides its button.
    if (explain > 0) moduleLoader().showExplaint(explain);
  }

  private goBack(): void {
    this.closeWindow();
    use('GameSoundManager').I.playMainBGM();
  }
}
