import { ELEMENT_IDS, FX } from '../kit/fx';
import { table } from '../kit/table';

/** A whole great spell of each element as one group: placements 9201 to 9203 are the plain one, 9211 to 9213 fire. */
export default table(
  'skill_group',
  ELEMENT_IDS.flatMap((element) =>
    [FX.cast(element), FX.barrage(element), FX.strike(element)].map((skill_id, i, members) => ({
      id: 9201 + 10 * element + i,
      group_id: element + 1,
      index: i + 1,
      length: members.length,
      skill_id,
    })),
  ),
);
