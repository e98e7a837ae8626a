import { use } from '@/core/registry';
import { given, loader, open, pass, tap, until } from './scenes';

/** The banner with which a run begins. */
const BEGINNING = 3200;

/** Sands takes the place of the dice board, or gives it back; the client knows it afterwards. */
export async function switchToSands(isOn: boolean): Promise<void> {
  await given(isOn ? 'calendar.begins' : 'calendar.ends', 'sands');
  const rules = use('huodongRule');
  await until(() => (rules.I.boardInPlay() === rules.SANDS_ID) === isOn, 'the boards have changed places');
}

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
