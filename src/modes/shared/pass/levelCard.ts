import { gettext } from '@/core/text/GetTextUtil';
import type { ShownBy } from '@/ui/windows/createView';
import type { PassTables } from './data/PassTables';
import type { PassLooks, PassState } from './ModePass';

type LevelCard = ShownBy<PassLooks['rewards']>['m_top'];

const USUAL_EXP = 100;

/** The player's level, and the experience towards the next one; at the highest level nothing is asked. */
export function showLevel(card: LevelCard, { level, exp, missing }: PassState, tables: PassTables): void {
  const whole = Number(tables.get_hd_dengji_dic()[level + 1]?.jingyan) || USUAL_EXP;
  const isTop = missing <= 0;
  card.m_level.text = gettext('{0}级', level);
  card.m_exp.max = whole;
  card.m_exp.value = isTop ? whole : exp;
  card.m_exp.m_title.text = isTop ? 'max/max' : `${exp}/${whole}`;
}

export function emptyLevel(card: LevelCard): void {
  card.m_level.text = '';
  card.m_time.text = '';
  card.m_exp.value = 0;
}
