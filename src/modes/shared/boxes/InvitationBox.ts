/*
 * Writes a player's details into five text fields and offers to invite him or to decline. The
 * handlers wait in `MessageBox` until one of the buttons bound in `initEvent` is tapped.
 */
import { view } from '@/engine/ui';
import type { ShownBy } from '@/ui/windows/createView';
import type { BoxPackage } from './ChoiceBox';
import { MessageBox } from './MessageBox';

const lookOf = (pack: BoxPackage) => view(pack as 'dafuweng', 'tqz_tc3');

type Handler = ((...args: never[]) => unknown) | null;

/** A player in up to five lines, whom one may invite. */
export class InvitationBox extends MessageBox<ShownBy<ReturnType<typeof lookOf>>> {
  constructor(pack: BoxPackage, skins: string) {
    super(lookOf(pack), skins);
    this._viewComp.m_sjs_ty.url = this.getUIPng('sjs_ty');
  }

  showMessage(
    lines: readonly string[],
    confirm: Handler = null,
    cancel: Handler = null,
    args?: unknown,
    owner?: object | null,
  ): void {
    const { m_n2, m_n12, m_n6, m_n7, m_n8 } = this._viewComp;
    // The array fixes the order in which lines go to fields. Fields without a line are emptied:
    // two lines clear the last three. Lines after the fifth are ignored.
    for (const [i, line] of [m_n2, m_n12, m_n6, m_n7, m_n8].entries()) line.text = lines[i] ?? '';
    this.ask(confirm, cancel, args, owner ?? null);
  }

  override initEvent(): void {
    super.initEvent();
    const { m_n21: invite, m_n11: no, m_btn_close: cross } = this._viewComp;
    this.answerBy('confirm', invite);
    this.answerBy('cancel', no, cross);
  }
}
