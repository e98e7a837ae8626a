/*
 * Lists the attributes of an artifact, or shows a picture or text for a reward, and closes by
 * itself after five seconds. The data has to be set before the events are started, because
 * initEvent starts the one-second timer only if setData has left a countdown. A tap closes the
 * window early and, while the countdown runs, also asks for the way back to the city.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { AttributeType } from '@/core/attributes/AttributeType';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { ColorConst } from '@/core/text/ColorConst';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets/BoundList';
import type { ShownBy } from '@/ui/windows/createView';
import { NewUIWin } from '@/ui/windows/NewUIWin';

const VIEW = view('common', 'tzcg');
const LINE = view('common', 'tzcgLine');
const Kind = { artifact: 4, reward: 5 } as const;
const SECONDS = 5;
const LAST_BASIC_ATTRIBUTE = 3;
const LAST_PICTURED_ATTRIBUTE = 18;

/** "id;value" for each attribute that the artifact of a tribulation grants. */
function artifactLines(tribulation: number | string): string[] {
  // Compared with undefined and not by truth, so that a set numbered 0 would still be looked up.
  const set = LocalConfig.mCopy.getDujieById(tribulation)?.shenqi_attr;
  const row = set === undefined ? undefined : LocalConfig.mStove.attrData[set];
  if (!row) return [];
  // Values of 0 and missing ones are dropped. With maxdc 50, maxdef 0, maxhp 300 and shuxing_type
  // "19;5" the lines are "1;50", "2;300" and "19;5".
  const basics = [
    [1, row.maxdc],
    [3, row.maxdef],
    [2, row.maxhp],
  ].filter(([, value]) => value! > 0);
  return [...basics.map((pair) => pair.join(';')), ...(row.shuxing_type ? [row.shuxing_type] : [])];
}

/** Shows what a cleared challenge has granted. */
export class CopySuccessWindow extends NewUIWin<ShownBy<typeof VIEW>> {
  private readonly lines = new BoundList(this._viewComp.m_type4.m_n12, LINE, this, { draw: this.drawLine });
  /** 0 while no countdown runs. */
  private _countdown = 0;

  constructor() {
    super(VIEW);
    this.packageName = VIEW.packageName;
    this._viewComp.m_tc_bg.url = this.getUIPng('tc_bg');
  }

  /**
   * An artifact comes as an object with its id, a reward as a string. Any other kind hides the
   * panel and leaves the countdown at 0.
   */
  setData(kind: number, data?: { id: number | string } | string): void {
    const { m_type4: panel } = this._viewComp;
    panel.visible = kind === Kind.artifact || kind === Kind.reward;
    panel.m_n12.visible = kind === Kind.artifact;
    panel.m_fonturl.visible = kind === Kind.reward;
    panel.m_wz_1.url = this.getUIPng('wz_1');
    // Both are emptied first, since showReward sets at most one of them and an earlier reward
    // would otherwise stay.
    panel.m_fonturl.url = panel.m_n16.text = '';
    this.lines.show(kind === Kind.artifact && typeof data === 'object' ? artifactLines(data.id) : []);
    if (kind === Kind.reward) this.showReward(String(data));
    this._countdown = panel.visible ? SECONDS : 0;
    this.drawCountdown();
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this._viewComp, this.onTap);
    if (this._countdown) this.eL.every(1000, this.count);
  }

  removeEvent(): void {
    this.stopEvent();
  }

  private showReward(reward: string): void {
    const { m_fonturl: picture, m_n16: text } = this._viewComp.m_type4;
    // The first match wins, and the words sought are in the language of the texts. A reward
    // without any of them shows neither picture nor text.
    if (reward.includes(gettext('武器'))) picture.url = this.getUIPng('10_2');
    else if (reward.includes(gettext('衣服'))) picture.url = this.getUIPng('10_1');
    else if (reward.includes(gettext('挂机'))) text.text = reward;
  }

  private drawLine(attribute: string, { m_n2: text, m_loader: sign }: ShownBy<typeof LINE>): void {
    const [id = 0, value = 0] = attribute.split(';').map(Number);
    // "2;300" is drawn in the plain colour with picture tc6_2, and "19;5" in gold with the shared
    // picture tc6_4. Ids from 4 to 18 are gold too, but have pictures of their own.
    const isExtended = id > LAST_PICTURED_ATTRIBUTE;
    text.color = id > LAST_BASIC_ATTRIBUTE ? ColorConst.GOLDEN : ColorConst.G;
    text.text = isExtended ? AttributeType.getTypeExt(id, value) : AttributeType.getTypeAttr(id, value, 2);
    sign.url = this.getUIPng(`tc6_${isExtended ? 4 : id}`);
  }

  private count(): void {
    if (--this._countdown > 0) this.drawCountdown();
    else moduleLoader().hideCopySuccess();
  }

  private drawCountdown(): void {
    this._viewComp.m_type4.m_n9.text = gettext('（{0}秒内自动关闭窗口）', this._countdown);
  }

  private onTap(): void {
    // Read before the window is hidden, so that hiding can't change the answer.
    const wasCounting = this._countdown > 0;
    moduleLoader().hideCopySuccess();
    if (wasCounting) GameService.copy.reqBackCity();
  }
}
