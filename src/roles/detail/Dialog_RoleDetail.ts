import { gettext } from '@/core/text/GetTextUtil';
import { SystemAlert } from '@/ui/dialogs';

// TODO(roles): a stand-in with only what the dungeon bag calls.
/** All attributes of the player. */
export class Dialog_RoleDetail {
  static readonly Ins = new Dialog_RoleDetail();

  static destroyIns(): void {}

  showDialog(): void {
    SystemAlert.showTip(gettext('功能暂未开放'));
  }

  closeWindow(): void {}
}
