import { tryUse } from '../registry';
import { GetTextUtil } from '../text/GetTextUtil';

/** Tells the player about the link, also while no game runs yet. */
export function loginTip(text: string, detail = ''): void {
  tryUse('LoginServerLayer')?.tip(GetTextUtil.gettext(text) + detail, true);
}
