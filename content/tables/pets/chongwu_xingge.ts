import { table } from '../kit/table';

const MOODS = [
  ['勇敢', 0, 8, -4],
  ['沉稳', 4, 0, 4],
  ['胆小', -4, 0, 8],
  ['贪吃', 10, -2, 0],
  ['好奇', 2, 4, 0],
  ['固执', 0, 4, 4],
  ['温柔', 6, -2, 4],
  ['天真', 3, 3, 3],
] as const;

const percent = (value: number) => `${value < 0 ? '' : '+'}${value}%`;

/** The character of a pet shifts its life, attack and defence. */
export default table(
  'mPet.parsePetXg',
  MOODS.map(([xingge, hp, attack, defence], i) => ({
    id: i + 1,
    xingge,
    hp_att: percent(hp),
    att_att: percent(attack),
    def_att: percent(defence),
  })),
);
