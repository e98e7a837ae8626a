import type { UIWindow } from '@/engine/ui/UIWindow';
import type { JoinSlot } from './LoginServerLayer';

declare module '@/core/registry' {
  interface Registry {
    SelectRoleWindow: typeof SelectRoleWindow;
  }
}

/** Suggested servers with the account's roles on them; answers through `callback_selServer` of the login controller. */
export declare class SelectRoleWindow extends UIWindow {
  initModule(slots: Readonly<Record<string, JoinSlot>>): void;
  initEvent(): void;
  removeEvent(): void;
  closeWindow(): void;
}
