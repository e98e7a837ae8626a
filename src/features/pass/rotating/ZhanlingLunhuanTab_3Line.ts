/*
 * Fills in what RotatingPage leaves open for a pass with three tracks. The featured item is a live
 * model instead of a picture, and the golden and deluxe tracks each have a button that opens their
 * own offer. Both kinds of offer sound a click before the base class takes over.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { ModelHolder } from '@/ui/widgets/ModelHolder';
import { playUISound } from '@/ui/widgets/uiSound';
import type { RotatingPassState } from '../activityMessages';
import { RotatingPage, type RotatingView } from './RotatingPage';
import { DELUXE, GOLDEN, ownsTrack } from './tracks';

/** The rotating pass with a free, a golden and a deluxe track. */
export class ZhanlingLunhuanTab_3Line extends RotatingPage {
  protected readonly hasDeluxe = true;
  private model!: ModelHolder;

  protected override initComp(view: RotatingView): void {
    super.initComp(view);
    view.m_form.selectedPage = 'three';
    // Must exist before showItem() runs, which puts each chosen style on this one holder.
    this.model = new ModelHolder(view.m_model);
    this.buildLadder(view.m_lines, view.m_linePreview, 'qm2.png', 'qm3.png');
  }

  override initEvent(): void {
    super.initEvent();
    const { m_golden, m_deluxe } = this.view.m_tracks;
    // The offers count from 2 for golden and 3 for deluxe, one more than GOLDEN and DELUXE, which
    // are positions in TRACKS.
    this.eL.addClick(m_golden, () => this.offerTrack(2));
    this.eL.addClick(m_deluxe, () => this.offerTrack(3));
    this.eL.atStop(() => this.model.release());
  }

  override setData(): void {
    super.setData();
    this.showcase.sparkle(this.view.m_effects);
  }

  protected showItem(style: string, item: string): string {
    this.model.show(style, { x: 1150, y: 480 });
    return LocalConfig.getItemLInfo(item)?.name ?? '';
  }

  protected showTracks(state: RotatingPassState): void {
    const { m_golden, m_deluxe } = this.view.m_tracks;
    // The mark invites to unlock, so it shows only while the track is not owned.
    m_golden.m_unlock.visible = !ownsTrack(state, GOLDEN);
    m_deluxe.m_unlock.visible = !ownsTrack(state, DELUXE);
  }

  protected fullLevelTip(): string {
    return gettext('当前战令等级已满！');
  }

  protected override offerTrack(index: 2 | 3): void {
    playUISound('CLICK_GOODS_EFFECT');
    super.offerTrack(index);
  }

  protected override offerExp(): void {
    playUISound('CLICK_GOODS_EFFECT');
    super.offerExp();
  }
}
