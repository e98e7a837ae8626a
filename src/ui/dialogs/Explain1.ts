import { type Provided, provide } from '@/core/registry';
import { view } from '@/engine/ui';
import type { ShownBy } from '../windows/createView';
import { Explanation } from './Explanation';

const VIEW = view('common', 'Explain_1');
/** The reward multiplier of dungeons. A tap beside this text doesn't close it, so that it is read. */
const MULTIPLIER = 12;

/** The rules of a feature, in a second layout. */
export class Explain1 extends Explanation<ShownBy<typeof VIEW>> {
  constructor() {
    super(VIEW, (view) => view.m_n24);
  }

  override showMessage(id: number | string | null = null, title: string | null = null): void {
    this.explain(id, title);
    if (Number(id) === MULTIPLIER) this.view.m_n25.visible = false;
  }

  protected override tapBeside(): void {
    if (Number(this.explainId) !== MULTIPLIER) super.tapBeside();
  }
}

const classes = provide({ Explain1 });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
