/*
 * Gives ChoiceWindow and Picker constructors without arguments, one pair for the pet pool and one
 * for each self-select pool. All behaviour lies in the options passed on.
 */
import { CardPoolType } from '../pools';
import { ChoiceWindow } from './ChoiceWindow';
import { Picker } from './Picker';
import { petChoice, petPicker } from './petChoice';
import { roleChoice, rolePicker } from './roleChoice';

/** The two windows with the options of each pool, under the names by which the module loader keeps them. */

export class PetAssignWin extends ChoiceWindow {
  constructor() {
    super(petChoice);
  }
}

export class PetSelectWin extends Picker {
  constructor() {
    super(petPicker);
  }
}

/**
 * The options are made while the window is being built, so the explanation text is looked up then
 * and not at import.
 */
export class Chouka_roleSelect_DetailWin extends ChoiceWindow {
  constructor() {
    super(roleChoice(CardPoolType.Role_SELFSELECT));
  }
}

export class Chouka_roleSelect_SelectWin extends Picker {
  constructor() {
    super(rolePicker(CardPoolType.Role_SELFSELECT));
  }
}

export class Chouka_SqRoleSelect_DetailWin extends ChoiceWindow {
  constructor() {
    super(roleChoice(CardPoolType.RoleSQ));
  }
}

export class Chouka_SqRoleSelect_SelectWin extends Picker {
  constructor() {
    super(rolePicker(CardPoolType.RoleSQ));
  }
}
