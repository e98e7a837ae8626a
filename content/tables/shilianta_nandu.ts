/*
 * Builds three difficulties, each 50 points higher in its tip than the last; the later two ask for
 * floor 20.
 */
import { table } from './kit/table';

export default table(
  'mSLD.parseNanduData',
  ['浅眠', '沉睡', '梦魇'].map((name, i) => ({
    id: i + 1,
    icon: `nd_${i + 1}`,
    icon1: `nd_${i + 1}s`,
    text: name,
    tips: `怪物属性提高${50 * i}%`,
    tips1: i ? `通关${['浅眠', '沉睡'][i - 1]}第20层后解锁` : '',
    tiaojian: i ? 20 : 0,
    pfdh: '',
  })),
);
