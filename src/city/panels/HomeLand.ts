/*
 * Lists the features of the floating city as cards and opens the one that is tapped. The rows come
 * from the config table once, when the window is built, each with its unlock state worked out; the
 * card list then draws them and passes taps back with their entry. The window also starts its own
 * background music, and closing it by its button brings back the main one.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { SecretRealmRow } from '@/config/tables/copyRows';
import { DefConst } from '@/core/const/DefConst';
import { GEvent } from '@/core/events/GEvent';
import { OtherUtil } from '@/core/OtherUtil';
import { moduleLoader, openTarget } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { view } from '@/engine/ui';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import { BoundList } from '@/ui/widgets';
import { GameWindowE, type ShownBy } from '@/ui/windows';

const VIEW = view('fukongcheng_ui', 'rukou');
const CELL = view('fukongcheng_ui', 'cell');
const FLOATING_CITY = 2;

/**
 * `unlock` is worked out when the list is built; below 1 means locked.
 */
type Entry = Omit<SecretRealmRow, 'canshu' | 'show' | 'condition'> & { unlock: number };

/**
 * A function, so that the texts are looked up when the list is built and not on import.
 */
const testEntry = (): Entry => ({
  id: 9,
  png: '18',
  png2: '',
  name: gettext('家园测试'),
  txt_1: gettext('测试用的家园, 只在测试版开启~'),
  condition_txt: gettext('测试用的家园 , 只在测试版开启...'),
  clickTarget: 'jiayuanxitong2',
  clickParam: 0,
  explain: 0,
  unlock: 1,
});

function entries(): Entry[] {
  const listed = (LocalConfig.mCopy.getMijingDicByCanshu(FLOATING_CITY) ?? [])
    .filter((row) => Number(row.show) === 0)
    .map((row) => ({ ...row, unlock: use('MijingEvent').unLock(row.id) ?? 0 }));
  return use('HouseData').HOMELAND_OPEN ? [...listed, testEntry()] : listed;
}

declare module '@/core/events/GEvent' {
  interface BusEvents {
    PAIQIAN_REDPOINT: [];
  }
}

/** The floating city: a card for each feature that it leads to. */
export class HomeLand extends GameWindowE<ShownBy<typeof VIEW>> {
  private readonly cards = new BoundList(this._viewComp.m_n5, CELL, this, {
    draw: this.renderListItem,
    taps: { m_n0: this.clickHandler, m_n1: this.showExplain },
  });

  constructor() {
    super(VIEW);
    const { m_bg_1: background } = this.viewComp();
    this.packageName = 'fukongcheng_ui';
    background.url = this.getUIPng('bg_1');
    this.cards.show(entries());
    const sounds = use('GameSoundManager');
    sounds.I.playSND(sounds.MIJING_BGM, sounds.SOUND_TYPE_BG);
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp.m_n6, this.mouseFun);
    // Shows the cards again for the red dot without calling `entries`, so the unlock states stay
    // those of construction.
    this.eL.addNotifyEvent(GEvent.PAIQIAN_REDPOINT, () => this.cards.show());
  }

  private renderListItem(entry: Entry, cell: ShownBy<typeof CELL>): void {
    const { m_n0: card, m_n1: helpButton } = cell;
    const isLocked = entry.unlock < 1;
    // A locked card prefers its own locked picture and falls back to greying the normal one. With
    // png 18, a png2 of 19 gives dt_19 in full colour, and a png2 of 0 gives dt_18 greyed.
    const hasLockedPicture = isLocked && Number(entry.png2) !== 0;
    card.m_f1.url = this.getUIPng(`dt_${hasLockedPicture ? entry.png2 : entry.png}`);
    card.m_f1.grayed = isLocked && !hasLockedPicture;
    card.m_caption.text = entry.name;
    card.m_n3.text = entry.txt_1;
    card.m_lock.visible = isLocked;
    helpButton.visible = Number(entry.explain) !== 0;
    // The entry is recognised by its translated name, so changing that text in just the table or
    // just the translation loses the dot.
    const isDue = entry.name === gettext('派遣委托') && GameService.myDetail.redP.redp_dic?.[DefConst.RP_JIAYUAN] === 1;
    OtherUtil.addredPoint(cell, isDue);
  }

  private clickHandler({ unlock, condition_txt, clickTarget, clickParam }: Entry): void {
    if (unlock < 1) SystemAlert.showTip(StringUtil.replaceAll(condition_txt));
    else if (clickTarget) openTarget(clickTarget, clickParam);
  }

  private showExplain({ explain }: Entry): void {
    if (explain > 0) moduleLoader().showExplaint(explain);
  }

  private mouseFun(): void {
    this.closeWindow();
    use('GameSoundManager').I.playMainBGM();
  }
}
