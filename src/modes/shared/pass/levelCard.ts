import { gettext } from '@/core/text/GetTextUtil';
import type { ShownBy } from '@/ui/windows/createView';
import type { PassLevelRow } from './data/PassTables';
import type { PassLooks } from './ModePass';

type LevelCard = ShownBy<PassLooks['rewards']>['m_top'];

const USUAL_EXP = 100;

/** The player's level, and the experience in it. The row says how much makes it full. */
export function showLevel(card: LevelCard, level: number, exp: number, row: PassLevelRow | undefined): void {
  const whole = Number(row?.jingyan) || USUAL_EXP;
  card.m_level.text = gettext('{0}级', level);
  card.m_exp.max = whole;
  card.m_exp.value = exp;
  card.m_exp.m_title.text = `${exp}/${whole}`;
}

export function emptyLevel(card: LevelCard): void {
  card.m_level.text = '';
  card.m_time.text = '';
  card.m_exp.value = 0;
}
