import { UIText } from './UIText';

/** A text with `[color=#…]`, `[size=…]`, `[b]`, `[i]`, `[u]`, `[url=…]` and `[img]…[/img]`. Raises `Ev.LINK`. */
export declare class UIRichText extends UIText {}

/** Makes text that players wrote safe to put into markup: it shows as it stands. */
export declare function escapeMarkup(text: string): string;
