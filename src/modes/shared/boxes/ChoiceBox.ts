/*
 * Shows a text with a yes, a no and a cross, where the cross counts as a no. `showMessage` stores
 * the handlers through `ask`, and the buttons bound in `initEvent` pick one of them.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import { MessageBox } from './MessageBox';

/** The packages that spread `messageBoxes`. */
export type BoxPackage = 'dafuweng' | 'lingjian' | 'xinghongmingtan';
const lookOf = (pack: BoxPackage) => view(pack as 'dafuweng', 'tqz_tc1');

type Handler = ((...args: never[]) => unknown) | null;

/** A question with a yes and a no. */
export class ChoiceBox extends MessageBox<ShownBy<ReturnType<typeof lookOf>>> {
  constructor(pack: BoxPackage, skins: string) {
    super(lookOf(pack), skins);
    this._viewComp.m_buff_ty.url = this.getUIPng('buff_ty');
  }

  /**
   * Takes `cancel` before `confirm`, the reverse of `ask` and of `InvitationBox`; both have the
   * same type, so the compiler does not notice a swap.
   */
  showMessage(
    text: string,
    cancel: Handler = null,
    confirm: Handler = null,
    args?: unknown,
    owner?: object | null,
  ): void {
    this._viewComp.m_n2.text = text;
    this.ask(confirm, cancel, args, owner ?? null);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n9: yes, m_n13: no, m_n8: cross } = this._viewComp;
    this.answerBy('confirm', yes);
    this.answerBy('cancel', no, cross);
  }
}
