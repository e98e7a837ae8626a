import { UIWindow } from '@/engine/ui';

/** TODO(city): a pop-up of the customer service. */
export class ChatPopUpWin extends UIWindow {
  setData(_id: number): void {}

  initEvent(): void {}
}
