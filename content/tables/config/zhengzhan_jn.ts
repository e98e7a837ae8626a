/*
 * Turns the campaign skills into rows; id and icon follow list position, and both name fields get
 * the same name.
 */
import { CAMPAIGN_SKILLS } from '../kit/campaign';
import { table } from '../kit/table';

export default table(
  'zhengzhan_jn',
  CAMPAIGN_SKILLS.map(({ name, explain }, i) => ({
    id: i + 1,
    skill_name: name,
    skill_name2: name,
    skill_icon: String(i + 1),
    skill_xxsm: explain,
    num_x1: 0,
    num_x2: 0,
  })),
);
