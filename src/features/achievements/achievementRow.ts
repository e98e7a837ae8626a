/*
 * Holds what the overview and the category pages share: the row component, the category names and
 * the drawing of a row's fixed part. State and progress are drawn by the pages afterwards.
 */
import { LocalConfig } from '@/config/archive/LocalConfig';
import type { AchievementRow } from '@/config/tables/taskRows';
import { gettext } from '@/core/text/GetTextUtil';
import { view } from '@/engine/ui';
import { CommonNewItemList } from '@/ui/widgets';
import type { ShownBy } from '@/ui/windows';

export const ROW = view('chengjiu', 'achievement');
export type Row = ShownBy<typeof ROW>;

/** Categories 1 to 7. */
export const categoryNames = (): string[] => [
  gettext('积累'),
  gettext('挑战'),
  gettext('装备'),
  gettext('能力'),
  gettext('养成'),
  gettext('抽卡'),
  gettext('战斗'),
];

/** Medal, texts and rewards of an achievement; an unknown one leaves the row blank. */
export function describe(row: Row, achievement: AchievementRow | undefined, skin: (file: string) => string): void {
  row.m_frame.url = skin('lanmu.png');
  // Each field is written even without an achievement, so that a row used before doesn't keep its
  // old picture or text.
  row.m_medal.url = achievement ? skin(`medal_${achievement.item}.png`) : '';
  row.m_txt_name.text = achievement?.task_name ?? '';
  row.m_txt_desc.text = achievement?.task ?? '';
  row.m_txt_score.text = achievement ? gettext('{0}点', achievement.score) : '';
  // Without an achievement or a gift entry the list gets undefined in place of items.
  CommonNewItemList.of(row.m_rewards).setArray(achievement && LocalConfig.mGift.getGift(achievement.gift)?.items);
  row.cacheAsBitmap = true;
}
