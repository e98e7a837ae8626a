/*
 * Merges the parts of this folder into one package. A key used by two parts would silently keep
 * only the later one, so keys must be unique across all of them.
 */
import { definePackage } from '@/engine/ui/author';
import { accounts } from './dengluUI/accounts';
import { consent } from './dengluUI/consent';
import { loading } from './dengluUI/loading';
import { notices } from './dengluUI/notices';
import { realName } from './dengluUI/realName';
import { screen } from './dengluUI/screen';
import { serverPictures, servers } from './dengluUI/servers';

/** Everything before the game. */
const dengluUI = definePackage('dengluUI', {
  ...screen,
  ...loading,
  ...servers,
  ...notices,
  ...accounts,
  ...consent,
  ...realName,
});
export default dengluUI;

export * as standalone from '../common';
export const pictures = serverPictures;

/**
 * Adds the package's type under the name it is defined with.
 */
declare module '@/engine/ui/view' {
  interface UIPackages {
    dengluUI: typeof dengluUI;
  }
}
