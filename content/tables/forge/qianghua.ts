import { attributeSet } from '../kit/attributes';
import { table } from '../kit/table';

/** Strengthening of weapon and armour for gold. */
export default table(
  'mStove.parseQianghua',
  [1001, 1002].flatMap((type) =>
    Array.from({ length: 50 }, (_, level) => ({
      id: 1000 * (type - 1000) + level + 1,
      type,
      level,
      tongqian: 500 * (level + 1) * (1 + Math.floor(level / 10)),
      attribute:
        type === 1001
          ? attributeSet(8 * (level + 1), level + 1, 15 * (level + 1))
          : attributeSet(2 * (level + 1), 4 * (level + 1), 60 * (level + 1)),
    })),
  ),
);
