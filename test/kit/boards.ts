import { use } from '@/core/registry';
import { loader, open, pass, tap } from './scenes';

/** The banner with which a run begins. */
const BEGINNING = 3200;

/** Opens the hub; returns what closes it. */
export async function openBoards(form: 0 | 3 = 0): Promise<() => void> {
  await open('dafuweng', form);
  return () => loader().closeWindowHandler('dafuweng');
}

/** Sets out on a difficulty from the open hub, by taps, with the party that is offered. */
export async function chooseDifficulty(difficulty = 1): Promise<void> {
  await tap(`n18/#${difficulty - 1}`);
  await pass(600);
  await tap('n12');
  await pass(BEGINNING);
}

export async function setOut(difficulty = 1): Promise<() => void> {
  const close = await openBoards();
  await chooseDifficulty(difficulty);
  return close;
}

export const boardWindow = () => use('boardInPlay')().com().getDafuwengWin();

export const place = (): number => Number(use('boardInPlay')().data().get12902()!.position);
