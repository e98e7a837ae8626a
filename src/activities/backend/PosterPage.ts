/*
 * Makes three announcement pages from one class factory; they differ in page number, picture and
 * the key of their time. Picture and texts are set once in the constructor, while the time is
 * shown at each start.
 */
import { BgActivityConst } from '@/activities/shared/BgActivityConst';
import { BgActivityData } from '@/activities/shared/BgActivityData';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui/view';
import type { ShownBy } from '@/ui/windows/createView';
import { BackendPage } from './BackendPage';

const VIEW = view('huodong_new', 'n_lanmu2');

/** Announces something: a picture, and how long it lasts. */
const posterPage = (page: number, picture: string, key: string) =>
  class extends BackendPage<ShownBy<typeof VIEW>> {
    constructor() {
      super(VIEW, { page, key, prefix: gettext('活动倒计时:') });
      const { m_bg, m_title, m_text } = this._viewComp;
      // The row is read when the page is built, so the stored activity list should be there by
      // then. Without a row the title and text stay empty.
      const row = BgActivityData.I.get_kvl_act_ById(page);
      m_bg.url = this.picture(picture);
      m_title.text = row?.name ?? '';
      m_text.text = row?.text ?? '';
    }

    override initEvent(): void {
      super.initEvent();
      this.showTime(this._viewComp.m_time);
    }
  };

export const BgActivity_TabSub_8 = posterPage(BgActivityConst.PAGE_8, 'ht_3.png', 'BG_Activity_ALNXS');
export const BgActivity_TabSub_9 = posterPage(BgActivityConst.PAGE_9, 'ht_2.png', 'BG_Activity_GWBD');
export const BgActivity_TabSub_10 = posterPage(BgActivityConst.PAGE_10, 'ht_1.png', 'BG_Activity_CJSL');
