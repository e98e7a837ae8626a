import { table } from '../kit/table';

const SKILLS = [
  '裂地重击',
  '火焰吐息',
  '召唤仆从',
  '冰霜新星',
  '毒雾',
  '雷霆链',
  '暗影突袭',
  '狂暴',
  '石化凝视',
  '末日审判',
];

export default table(
  'monskill',
  SKILLS.map((name, i) => ({ id: 9001 + i, name, png: String(i + 1) })),
);
