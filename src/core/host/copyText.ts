import { miniGameHost, onMiniGamePlatform } from './miniGame';

/** Puts a text on the device's clipboard. */
export function copyText(text: string): void {
  if (onMiniGamePlatform()) miniGameHost()?.setClipboardData({ data: text, success() {} });
  else if (typeof document !== 'undefined') copyByPage(text);
}

function copyByPage(text: string): void {
  const input = document.createElement('input');
  input.value = text;
  input.readOnly = true;
  document.body.append(input);
  input.select();
  // The selection above isn't enough on some phones.
  input.setSelectionRange(0, text.length);
  document.execCommand('copy');
  input.remove();
}
