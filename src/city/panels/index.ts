/*
 * Registers the panels and notices under their class names when the module loads, and gives the
 * registry's type the same entries.
 */
import { type Provided, provide } from '@/core/registry';
import { NewChatPanel } from './chat/NewChatPanel';
import { HomeLand } from './HomeLand';
import { MainuiCounttime } from './MainuiCounttime';
import { GetItemPanel } from './notices/GetItemPanel';
import { LevelupView } from './notices/LevelupView';
import { OfflineWindow } from './notices/OfflineWindow';
import { PetGuanggaoWindow } from './notices/PetGuanggaoWindow';
import { ScGuanggaoWindow } from './notices/ScGuanggaoWindow';
import { UnlockWin } from './notices/UnlockWin';
import { VipEffect } from './notices/VipEffect';
import { RenWuZhuXian } from './RenWuZhuXian';
import { SimplePanel } from './SimplePanel';
import { TiliPanel } from './TiliPanel';

/**
 * The shorthand keys are the names under which the classes are registered, so renaming a class
 * renames its entry.
 */
const classes = provide({
  GetItemPanel,
  HomeLand,
  LevelupView,
  MainuiCounttime,
  NewChatPanel,
  OfflineWindow,
  PetGuanggaoWindow,
  RenWuZhuXian,
  ScGuanggaoWindow,
  SimplePanel,
  TiliPanel,
  UnlockWin,
  VipEffect,
});
/**
 * Derived from the object above, so a class added there needs no second entry here.
 */
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
