/*
 * Asks the player about a map event and sends the choice to the server. setData derives the
 * event's key from the object id and remembers it with the kind, because onAnswer needs both
 * later. rearm tells the portal manager that the event may open again after a while.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { StringUtil } from '@/core/text/StringUtil';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { FigureQuestion } from '@/scene/popups/FigureQuestion';
import { SystemAlert } from '@/ui/dialogs/SystemAlert';
import type { OpenRecord } from './CampaignEvent';
import { IDS_AN_EVENT, CampaignEventKind as Kind } from './eventKinds';

/** The two choices; an empty one is hidden. */
function captionsOf(kind: number, carriesSpirit: boolean): readonly [first: string, second: string] {
  const leave = gettext('离开');
  const drink = gettext('饮下');
  const captions: Record<number, [string, string]> = {
    [Kind.bell]: [gettext('敲响'), leave],
    [Kind.tomb]: [carriesSpirit ? gettext('归还小精灵') : '', leave],
    [Kind.egg]: [gettext('孵化'), leave],
    [Kind.lifeSpring]: [drink, leave],
    [Kind.energySpring]: [drink, leave],
    [Kind.fateSpring]: [drink, leave],
    [Kind.demon]: [gettext('支付25%最大生命值'), leave],
    [Kind.coinBags]: [gettext('一小包凡尼币'), gettext('一大包被诅咒的凡尼币')],
  };
  // Kinds without an entry, the seal among them, get a single confirming button.
  return captions[kind] ?? [gettext('确定'), ''];
}

/** The dialog of an event on a campaign map. */
export class ZhanyiEventTip extends FigureQuestion {
  private eventKey = 0;
  private kind = 0;

  constructor() {
    super('zhanyievent1', 'zhanyievent0');
  }

  setData({ targetid }: Pick<OpenRecord, 'targetid'>): void {
    // Undoes the numbering of the objects: id 305 gives key 3, whichever part it names. An id that
    // is not a number gives 0.
    this.eventKey = Math.floor(Number(targetid) / IDS_AN_EVENT) || 0;
    const row = LocalConfig.mZhanYi.getEvent(this.eventKey);
    this.kind = Number(row?.event ?? 0);
    if (!row) {
      // With no row there is nothing to answer, so both choices are left empty and thereby hidden.
      this.ask({ banner: 'bt_bt1.png', style: 0, text: '', answers: ['', ''] });
      return;
    }
    const answers = captionsOf(this.kind, Number(GameService.myDetail.myDetail.xjl_found) === 1);
    const text = StringUtil.replaceAll(row.canshu2);
    this.ask({ banner: `${row.canshu1}.png`, style: row.ziyuanid, text, answers });
  }

  protected onAnswer(index: 1 | 2): void {
    const { zhanyi } = GameService;
    // Both coin bags are real choices, sent as 0 and 1. For the other kinds only the first answer
    // sends anything; the second just leaves.
    if (this.kind === Kind.coinBags) zhanyi.req12393(this.eventKey, index - 1);
    else if (index === 1) {
      if (this.kind === Kind.seal) SystemAlert.showTip(gettext('似乎某处的封印被解开了'));
      zhanyi.req12393(this.eventKey);
    }
  }

  protected override rearm(): void {
    GameSceneManager.I.zhanyiPortalCtrl.delayRemoveAutoOpen();
  }
}
