/*
 * Binds the pet pool to ChoiceWindow and Picker. Both option objects read the current assignment
 * at each call, so they hold no state of their own. The choice window asks for the record with
 * 2626 and redraws on its answer; the picker sends the selection with 2628.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { moduleLoader } from '@/core/openModule';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { petAssignment, viewPet } from '../lookups';
import { ASK, endOfUtcDay, splitDuration } from '../pools';
import type { ChoiceOptions } from './ChoiceWindow';
import type { Candidate, PickerOptions } from './Picker';

/** Empty once the period is over. */
function assignmentCountdown(left: number): string {
  // Written as a negation so that NaN, which `endOfUtcDay` gives without a date, also ends here;
  // `left <= 0` would let it through.
  if (!(left > 0)) return '';
  // For example, 90,061,000 ms is 1501 whole minutes, which splits into 1 day, 1 hour and 1
  // minute. Under a day, the days are left out.
  const [days, hours, minutes] = splitDuration(left);
  const span = days > 0 ? gettext('{0}天{1}时{2}分', [days, hours, minutes]) : gettext('{0}时{1}分', [hours, minutes]);
  return gettext('*指定召唤兽更换倒计时:[color=#cc5318]{0}[/color]', [span]);
}

/**
 * Returns a list so that `flatMap` drops ids without a pet configuration.
 */
function candidate(petId: string): Candidate[] {
  const id = Number(petId);
  const pet = LocalConfig.mPet.getPetConfigById(id);
  return pet ? [{ id, name: pet.name, element: Number(pet.element), head: `zhst${id}`, look: () => viewPet(id) }] : [];
}

export const petChoice: ChoiceOptions = {
  layout: view('chouka', 'zhs_zd_ty'),
  background: 'zd_1',
  redrawOn: 2626,
  chosen() {
    const { petId } = petAssignment();
    return petId ? { picture: `s${petId}`, name: LocalConfig.mPet.getPetConfigById(petId)?.name ?? '' } : null;
  },
  tapSlot: () => moduleLoader().openPetSelectWin(),
  refresh: () => GameService.activity.req2626(ASK, 1),
  countdown: () => assignmentCountdown(endOfUtcDay(petAssignment().period?.end) - GameService.getServerTime()),
};

export const petPicker: PickerOptions = {
  layout: view('chouka', 'zhs_xq_ty'),
  background: 'zd_ty',
  selectsFirst: true,
  read() {
    if (!GameService.activity.petChoukaInfo) return null;
    const { period, petId } = petAssignment();
    return { candidates: toParts(period?.zhiding).flatMap(candidate), current: petId };
  },
  // Sends at once, without a question, and hides the picker before the answer arrives.
  confirm(selected, done) {
    GameService.activity.req2628(selected);
    done();
  },
};
