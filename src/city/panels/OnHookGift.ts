import type { HubView } from '../hub/hubView';

/** TODO(city): the chest of idle rewards. */
export class OnHookGift {
  static stopHook(): void {}

  initDisplayObject(_button: HubView['m_n76']): void {}

  initComp(): void {}

  change(): void {}

  destroy(): void {}
}
