import { miniGameHost, onMiniGamePlatform } from './miniGame';

/** Puts a text on the device's clipboard; tells at the end whether it is there. */
export function copyText(text: string, tell: (isCopied: boolean) => void = () => {}): void {
  if (onMiniGamePlatform()) miniGameHost()?.setClipboardData({ data: text, success: () => tell(true) });
  else tell(typeof document !== 'undefined' && copyByPage(text));
}

function copyByPage(text: string): boolean {
  const input = document.createElement('input');
  input.value = text;
  input.readOnly = true;
  document.body.append(input);
  input.select();
  // The selection above isn't enough on some phones.
  input.setSelectionRange(0, text.length);
  const isCopied = document.execCommand('copy');
  input.remove();
  return isCopied;
}
