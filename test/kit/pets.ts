import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { UIRoot } from '@/engine/ui/UIRoot';
import { GameWin } from '@/ui/windows/GameWin';
import { OPENING, open, pass } from './scenes';

/** Pets of the mid-game account, and one that it lacks. */
export const [LION, FOX, OWL, DEER, MOUSE, STRANGER] = [122, 113, 125, 111, 102, 128];

export const petOf = (entry: number) => GameService.pet.getItemByEntry(entry)!;

export const openPet = (entry: number, tab1 = 0): Promise<void> =>
  open('chongwuxt', { tab1, tab2: { uid: GameService.pet.getItemByEntry(entry)?.uid ?? entry } });

/** Shows a tab that no window has, as a further page of the pet window whose package holds it. */
export async function openSpareTab(name: 'PetFuseTab' | 'PetStudyTab' | 'PetSubstitutionTab'): Promise<void> {
  const SPARE = 7;
  await (name === 'PetSubstitutionTab' ? open('chongwuxt2', 0) : openPet(LION));
  const window = UIRoot.inst.windows.findLast((one) => one instanceof GameWin)!;
  Object.assign(window, { titleCls: Object.assign([...Reflect.get(window, 'titleCls')], { [SPARE]: use(name) }) });
  window.changeT(SPARE);
  await pass(OPENING);
}

/** Opens a pop-up that no screen opens; the answer destroys it. */
export async function openSpare<T extends { open(): void; destroy(): void }>(popUp: T, fill: (popUp: T) => void) {
  fill(popUp);
  popUp.open();
  await pass(OPENING);
  return () => popUp.destroy();
}
