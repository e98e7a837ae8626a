/*
 * Shows a character's story chapters in a folding list, locked or open by favour level.
 * followDetail hands over the character's record, at once or when it arrives, and every record
 * fills the list anew, which folds what was open and unfolds the first chapter if it is unlocked.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { RoleRecord } from '../roleMessages';
import { CharacterPage } from '../window/CharacterPage';
import { type Chapter, FoldingList } from './FoldingList';

const PAGE = view('juese', '4_gushi');
const ROW = view('juese', 'storyRow');

/** The story tab: the chapters that favour has unlocked. */
export class JueseStory_Sub extends CharacterPage<ShownBy<typeof PAGE>> {
  private stories: FoldingList<Chapter, ShownBy<typeof ROW>> | null = null;

  constructor() {
    super(PAGE);
  }

  override initEvent(): void {
    super.initEvent();
    this.showPortrait(this.view.m_com_role);
    this.playLights(this.view.m_com_role.y);
    this.followDetail(this.get12332);
  }

  get12332({ haogan_level }: RoleRecord): void {
    // The row's `imp` picks the set of chapters, while each chapter's own `imp` is the level
    // compared with `haogan_level`.
    this.stories?.show(LocalConfig.mRole.getRoleStoryByType(this.row.imp) ?? [], haogan_level);
  }

  protected initComp(page: ShownBy<typeof PAGE>): void {
    this.dress(page.m_comtx, page.m_n11);
    this.stories = new FoldingList(page.m_n7.m_n13, ROW, {
      lockedTip: gettext('请提升好感度解锁故事'),
      mark: ({ m_n0: header }, isOpen) => {
        header.m_icon_state.url = this.picture(isOpen ? 'b2.png' : 'b1.png');
      },
    });
  }
}
