import { page } from '../launch/page';

interface ClipboardHost {
  setClipboardData(request: { data: string; success: () => void }): void;
}

declare module '../launch/page' {
  interface PageValues {
    // The objects of the mini-game hosts.
    wx?: ClipboardHost;
    tt?: ClipboardHost;
    qg?: ClipboardHost;
    qq?: ClipboardHost;
  }
}

/** Puts a text on the clipboard through the mini-game host, where there is one that offers it. */
export function copyByHost(text: string): void {
  const host = page.wx ?? page.tt ?? page.qg ?? page.qq;
  host?.setClipboardData({ data: text, success() {} });
}

/** Puts a text on the clipboard through the page. */
export function copyByPage(text: string): void {
  if (typeof document === 'undefined') return;
  const input = document.createElement('input');
  input.value = text;
  input.readOnly = true;
  document.body.append(input);
  input.select();
  input.setSelectionRange(0, text.length);
  document.execCommand('copy');
  input.remove();
}
