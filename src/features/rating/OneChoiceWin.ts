/*
 * Gives prompts a start and stop cycle: `offer` wires the buttons and shows the window, and
 * `mHide` unhooks them and hides it, after which it can be offered again. A choice does not hide
 * the window by itself.
 */
import { WebParamInfo } from '@/core/launch/WebParamInfo';
import type { TouchInfo } from '@/engine/stage';
import type { UIComponent, UIObject } from '@/engine/ui';
import { NewUIWin } from '@/ui/windows';

/** A prompt that answers at most one of its buttons each time it is started. */
export class OneChoiceWin<V extends UIComponent> extends NewUIWin<V> {
  private isStarted = false;

  get acting(): boolean {
    return this.isStarted;
  }

  mHide(): void {
    if (!this.isStarted) return;
    this.isStarted = false;
    this.stopEvent();
    this.hide();
  }

  override destroy(): void {
    if (this.disposed) return;
    this.mHide();
    super.destroy();
    this.dispose();
  }

  protected offer(...choices: [button: UIObject, choose: () => void][]): void {
    // A second offer while the prompt is up is ignored, so the first callbacks stay in force.
    if (this.isStarted) return;
    this.isStarted = true;
    this.initEvent();
    // Shared by the buttons of this start, so after one is pressed the others do nothing either.
    let isAnswered = false;
    for (const [button, choose] of choices) {
      this.eL.addClick(button, (touch: TouchInfo) => {
        touch.stopPropagation();
        if (isAnswered) return;
        isAnswered = true;
        choose();
      });
    }
    this.resetWin();
    this.show();
  }

  protected headerUrl(name: string): string {
    // For example, `img_fk` becomes `img_fk_cht` when `VER_HaiWai` is set.
    return this.loadUIPng('a_zhucheng', WebParamInfo.VER_HaiWai ? `${name}_cht` : name);
  }
}
