import { LocalConfig } from '@/config/archive/LocalConfig';
import { type Provided, provide } from '@/core/registry';
import { view } from '@/engine/ui';
import type { ShownBy } from '../windows/createView';
import { Explanation } from './Explanation';

const VIEW = view('common', 'Explain');
/** Long texts that are shown in a smaller font. */
const LONG = [105, 106, 108, 109, 110, 202];
/** In place of a title: the id is that of a floor of the lightless abyss, whose curse is explained. */
const ABYSS = 'wuguang';

/** The rules of a feature, or the curse of an abyss floor. */
export class Explain extends Explanation<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, (view) => view.m_n23);
  }

  override showMessage(id: number | string | null = null, title: string | null = null): void {
    this.page.m_n42.fontSize = LONG.includes(Number(id)) ? 15 : 20;
    if (id !== null && title === ABYSS) {
      const curse = LocalConfig.mWuGuang.getMapByID(Number(id))?.buff1;
      if (curse !== undefined) {
        const [, name = '', text = ''] = curse.split(';');
        this.write(name, text);
      }
    } else this.explain(id, title);
  }
}

const classes = provide({ Explain });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
