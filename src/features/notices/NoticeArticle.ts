/*
 * Lays out a notice as a scrolling list of passages, each a picture with its text below. `show`
 * splits the notice text and fills the list; `drawRow` places the text at once and moves it down
 * when the picture has loaded.
 */
import type { NoticeRow } from '@/config/tables/GongGaoConfig';
import { view } from '@/engine/ui';
import { BoundList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';
import { type Passage, passagesOf } from './noticeRules';

const ARTICLE = view('gonggao', 'article');
const ROW = view('gonggao', 'passage');
const WIDTH = 706;
const GAP = 30;

/** A notice of pictures and texts in turn. */
export class NoticeArticle {
  private readonly rows: BoundList<Passage, ShownBy<typeof ROW>>;

  /** `skin` gives the address of a picture, which the window holds. */
  constructor(
    private readonly panel: ShownBy<typeof ARTICLE>,
    private readonly skin: (folder: string, name: string) => string,
  ) {
    this.rows = new BoundList(panel.m_list, ROW, this, { draw: this.drawRow });
    panel.m_d1.url = skin('gonggao', 'd1');
  }

  show(notice: NoticeRow): void {
    this.panel.m_caption.text = notice.title ?? '';
    this.rows.show(passagesOf(notice.noticetxt));
    // Starts the new notice at its top, wherever the last one was scrolled to.
    this.panel.m_list.scrollPane?.scrollTop();
  }

  private drawRow({ picture: path, text }: Passage, row: ShownBy<typeof ROW>, index: number): void {
    const { m_picture: picture, m_words: words } = row;
    const putText = (y: number) => {
      words.y = y;
      row.setUISize(WIDTH, y + words.height);
    };
    // Drops the former handler and picture first, so a row drawn before can't shift its new text
    // for an old picture.
    picture.onLoaded(null);
    picture.url = '';
    words.text = text;
    putText(0);
    // "a/b.png" asks `skin` for folder "a" and name "b"; a path without both parts leaves the row
    // with text only.
    const [folder, name] = path.split('/');
    if (!folder || !name) return;
    picture.onLoaded(() => {
      if (!picture.texture) return;
      const { width, height } = picture.texture;
      // Wide pictures shrink to fit and small ones keep their size. At 1412 by 600 the scale is
      // 0.5, giving 706 by 300; in a later row the picture starts at 30 and the text at 360.
      const scale = Math.min(1, WIDTH / width);
      picture.setUISize(width * scale, height * scale);
      picture.setXY((WIDTH - picture.width) / 2, index === 0 ? 0 : GAP);
      putText(picture.y + picture.height + GAP);
    });
    picture.url = this.skin(folder, name.replace(/\.png$/, ''));
  }
}
