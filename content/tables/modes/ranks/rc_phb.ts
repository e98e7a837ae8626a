import { gift } from '#content/tables/kit/gifts';
import { table } from '#content/tables/kit/table';

const TIERS = ['1;0', '2;0', '3;0', '4;10', '11;50', '51;100', '101;500'];

/** What a week's places in the ranking of the boards bring. */
export default table(
  ['FuWengData.parse_rc_phb', 'SandsData.parse_rc_phb'],
  TIERS.map((mingci, i) => {
    const steps = TIERS.length - i;
    const rare = steps > 3 ? `|171003;${steps - 3}` : '';
    return { id: i + 1, mingci, reward: gift(`210002;${60 * steps}|210026;${40 * steps}${rare}`, '每周排行奖励') };
  }),
);
