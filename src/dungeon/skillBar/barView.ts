/*
 * Supplies the view type shared by the bar's parts and the gate a tap must pass: a cross-server
 * map refuses it with a tip, otherwise the button's cooldown decides.
 */
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { view } from '@/engine/ui';
import { BattleButtonCd } from '@/ui/widgets/BattleButtonCd';
import type { ShownBy } from '@/ui/windows/createView';
import { currentMap } from '../hud/hudView';

const BAR = view('dixiacheng_fuben', 'com_skill');
export type BarView = ShownBy<typeof BAR>;

/** The two checks that every tap on the bar passes first. */
export function acceptsTap(button: object): boolean {
  // With no current map this compares NaN with 1, so the cooldown check still decides.
  if (Number(currentMap()?.cross) !== 1) return BattleButtonCd.I.canTouch(button);
  projUtils.showTip(gettext('跨服期间无法使用该功能'));
  return false;
}
