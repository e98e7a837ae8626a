/*
 * Binds the two self-select character pools to ChoiceWindow and Picker. `TERMS` holds what differs
 * between them: the explanation, the wording of the question, the request and the picker to open.
 * A choice goes from the picker through a confirmation dialog to the server, and both option sets
 * read the result back through `selfSelect`.
 */
import { toParts } from '@/config/archive/cells';
import { LocalConfig } from '@/config/archive/LocalConfig';
import { moduleLoader } from '@/core/openModule';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { ask } from '@/ui/dialogs/ask';
import { characterOf, type SelfSelectPool, selfSelect, toast, viewCharacter } from '../lookups';
import { CardPoolType } from '../pools';
import type { ChoiceOptions } from './ChoiceWindow';
import type { Candidate, PickerOptions } from './Picker';

/** How the two self-select pools differ. */
const TERMS = {
  [CardPoolType.Role_SELFSELECT]: {
    explanation: 249,
    isFinal: true,
    selectsFirst: true,
    preview: { tab5: true },
    question: (name: string) => gettext('是否选择{0}为指定up角色?\n(确认后本期自选UP池角色将无法更改!)', [name]),
    send: (id: number) => GameService.activity.req2630(id),
    openPicker: () => moduleLoader().showChouka_roleSelect_SelectWin(),
  },
  [CardPoolType.RoleSQ]: {
    explanation: 259,
    isFinal: false,
    selectsFirst: false,
    preview: { tab5: true, tab6: true },
    question: (name: string) => gettext('是否选择{0}为指定up角色?\n(活动期间内可以自由选择更换UP池角色!)', [name]),
    send: (id: number) => GameService.activity.req2631(id),
    openPicker: () => moduleLoader().showChouka_SqRoleSelect_SelectWin(),
  },
};

const choiceRow = (id: number) => LocalConfig.huodongInfo.get_xls_chouka_upzo_by_id(id);

/**
 * An id whose row leads to no character yields an empty list, so `flatMap` leaves it out of the
 * picker.
 */
function candidate(id: number, pool: SelfSelectPool): Candidate[] {
  const row = choiceRow(id);
  const role = characterOf(row);
  const look = () => viewCharacter(row, pool, TERMS[pool].preview);
  return role ? [{ id, name: role.name, element: Number(role.att), head: `renwut${role.id}`, look }] : [];
}

export const roleChoice = (pool: SelfSelectPool): ChoiceOptions => ({
  layout: view('chouka', 'js_zd_ty'),
  background: 'zd_2',
  redrawOn: 2623,
  rules: LocalConfig.mExplain[TERMS[pool].explanation]?.Explain ?? gettext('表格数据异常，请检查'),
  chosen() {
    const { chosen } = selfSelect(pool);
    if (!chosen) return null;
    const role = characterOf(chosen);
    const skins = use('RoleSkin');
    // Without a skin the character's own id is used, so id 12 gives `role_12`. An unknown
    // character gives an empty picture, and ChoiceWindow then clears the figure.
    const picture = role ? `role_${skins.JudgeRoleSkinUrl(role, skins.CXTX) ?? role.id}` : '';
    return { picture, name: role?.name ?? '' };
  },
  tapSlot() {
    // Only a final pool refuses, and only once `chosenId` is not 0. The other pool opens its
    // picker again at any time.
    if (TERMS[pool].isFinal && selfSelect(pool).chosenId) toast(gettext('已选中角色，无法更改！'));
    else TERMS[pool].openPicker();
  },
});

export const rolePicker = (pool: SelfSelectPool): PickerOptions => ({
  layout: view('chouka', 'js_xq_ty'),
  background: 'zd_ty_1',
  selectsFirst: TERMS[pool].selectsFirst,
  // Null makes the picker keep what it has until the record is there.
  read() {
    if (!GameService.activity.mingyunChoukaInfo) return null;
    const { period, chosenId } = selfSelect(pool);
    return { candidates: toParts(period?.zhiding).flatMap((id) => candidate(Number(id), pool)), current: chosenId };
  },
  confirm(selected, done) {
    // 0 means that no cell is selected: nothing is asked or sent, and the picker stays open.
    if (!selected) return;
    const { question, send } = TERMS[pool];
    // Runs on a yes alone, so declining sends nothing and leaves the picker open. The picker hides
    // and the toast appears without waiting for the server's answer.
    const choose = () => {
      send(selected);
      done();
      toast(gettext('已选择角色'));
    };
    const text = question(characterOf(choiceRow(selected))?.name ?? '');
    ask({ text, onYes: choose });
  },
});
