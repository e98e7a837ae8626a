import { tryUse } from '../registry';

/** Tells the player about the connection, also while no game runs yet. */
export function loginTip(text: string): void {
  tryUse('LoginServerLayer')?.tip(text, true);
}
