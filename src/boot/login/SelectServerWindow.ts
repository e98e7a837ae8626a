import type { UIObject } from '@/engine/ui/UIObject';
import { view } from '@/engine/ui/view';
import { LOGIN_PACKAGE, LoginWindow } from './LoginWindow';

const VIEW = view(LOGIN_PACKAGE, 'fuwuqi_ui2');
const ROW = view(LOGIN_PACKAGE, 'suggestedRow');

/** A bare list of servers: whoever opens it sets the number of rows and fills them. */
export class SelectServerWindow extends LoginWindow<ReturnType<typeof VIEW.createInstance>> {
  constructor() {
    super(VIEW);
    const { m_qu_list, m_btn_back } = this.comp!;
    m_qu_list.setRenderer(this.drawRow, this);
    this.tap(m_btn_back, this.closeWindow);
  }

  private drawRow(index: number, row: ReturnType<typeof ROW.createInstance> & UIObject): void {
    row.m_txt_ip.visible = false;
    row.data = index;
  }
}
