import type { NameOf } from '@/core/registry';
import type { ModuleWindow } from './windows/ModuleWindow';

/** A row of the module table: which window a module key opens. */
export interface ModuleRow {
  /** Module key; also the name of the module's resource group. */
  groupName: string;
  /** Class name of the window. */
  module: string;
  /** UI packages, joined by vertical bars. */
  bindui?: string;
  /** Opens at once, without loading a resource group. */
  openDir?: number;
  /** 1: opens over the current window and doesn't take its place. */
  noClose?: number | string;
}

/** A row as it is written in `content/modules`. The naming of a new role has a window of its own kind. */
export interface ModuleSource extends ModuleRow {
  module: NameOf<new () => ModuleWindow> | 'NewCreatRoleWin';
}
