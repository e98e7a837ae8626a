/*
 * Fills in what RotatingPage leaves open for a pass with two tracks. The form is set to its page
 * 'one', the featured item appears as a plain picture, and a single book button both tells whether
 * the golden track is owned and leads to the offer. The answer to a claim goes through the base
 * class first and is then searched for a character to present in a reveal window.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AnswerOf } from '@/core/net/messages';
import { gettext } from '@/core/text/GetTextUtil';
import { giftItems } from '@/ui/pass/passRewards';
import type { RotatingPassState } from '../activityMessages';
import { ZhanlingRoleShow } from '../season/ZhanlingRoleShow';
import { passPicture } from '../views';
import { adornBook, grantedRows, revealFor } from '../window/passParts';
import { RotatingPage, type RotatingView } from './RotatingPage';
import { DELUXE, GOLDEN, ownsTrack, TRACKS } from './tracks';

/** The rotating pass of the first periods, with a free and a golden track. */
export class ZhanlingLunhuanTab extends RotatingPage {
  protected readonly hasDeluxe = false;
  private roleShow: ZhanlingRoleShow | undefined;

  protected override initComp(view: RotatingView): void {
    super.initComp(view);
    view.m_form.selectedPage = 'one';
    this.buildLadder(view.m_levels, view.m_preview, 'n_bg1_x.png', 'n_lanmu2.png');
  }

  override initEvent(): void {
    super.initEvent();
    this.eL.addClick(this.view.m_book, () => this.offerTrack());
  }

  override destroy(): void {
    this.roleShow?.destroy();
    super.destroy();
  }

  protected showItem(item: string): string {
    // An item without a row leaves the former picture standing and gives an empty name.
    const row = LocalConfig.getItemLInfo(item);
    if (row) this.view.m_model.m_picture.url = passPicture(`${row.displayid}.png`);
    return row?.name ?? '';
  }

  protected showTracks(state: RotatingPassState): void {
    const { m_book } = this.view;
    const isBought = ownsTrack(state, GOLDEN);
    m_book.m_bg.url = passPicture(isBought ? 'n_n24_x.png' : 'n_n24_x-1.png');
    adornBook(this.eL, m_book, isBought);
  }

  protected fullLevelTip(): string {
    return gettext('当前特典等级已满！');
  }

  protected override get12861(claim: AnswerOf<12861>): void {
    super.get12861(claim);
    // DELUXE is 2, so the slice keeps the free and golden tracks. Row ids from `pt_list` are
    // looked up in column `gift1`, those from `hj_list` in `gift2`.
    const items = TRACKS.slice(0, DELUXE).flatMap(({ gift, granted }) =>
      grantedRows(claim[granted]).flatMap((id) =>
        giftItems(LocalConfig.mZhanling.get_rc_zhanling_dengji_ById(id)?.[gift]),
      ),
    );
    const role = revealFor(items);
    // Built for the first character and kept for later ones; destroy() ends it along with the
    // page.
    if (role) (this.roleShow ??= new ZhanlingRoleShow()).reveal(role);
  }
}
