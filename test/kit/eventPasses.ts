import { LocalConfig } from '@/config/archive/LocalConfig';
import { loader, open, tap, until } from './scenes';
import { find } from './screen';

/** Opens the permanent window at the tab of a pass; what it returns closes the window. */
export async function showPass(pass: number): Promise<() => void> {
  await open('residentActive', 0);
  const { name } = LocalConfig.mTemporaryActivity.get_hd_tyzl_By_hdid(pass)!;
  const tab = `ResidentWin/caidan/"${name}"`;
  await until(() => find(tab), `there is a tab "${name}"`);
  await tap(tab);
  return () => loader().closeAllWindow();
}
