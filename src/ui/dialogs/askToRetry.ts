import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { gettext } from '@/core/text/GetTextUtil';
import { ask } from './ask';

/** Asks what to do without a file. In the tutorial there is no way home: the player has neither a name nor a story yet. */
export function askToRetry(text: string, retry: () => void, goHome: () => void): void {
  if (use('ZYEvent').IS_XINSHOU) moduleLoader().showRetryTip(retry);
  else ask({ dialog: 'PortalTip', text, yes: gettext('返回主城'), no: gettext('重试'), onYes: goHome, onNo: retry });
}

/** The file has come meanwhile. */
export function closeRetryQuestion(): void {
  moduleLoader().closePortalTip();
  moduleLoader().hideRetryTip();
}
