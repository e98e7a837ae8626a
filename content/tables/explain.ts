/*
 * Collects the help texts under fixed ids with gaps between them, and generates the block for the
 * elements in the middle. Windows look texts up by number, so an existing id has to keep its
 * subject.
 */
import { ELEMENTS } from './kit/cast';
import { table } from './kit/table';

/**
 * Each text lacks its subject, which is put in front from ELEMENTS at the position plus one; both
 * lists must keep the same order. The eight facts fill ids 208 to 215, and a ninth would collide
 * with the fixed row 216. Every relation is told from both sides, so changing one line means
 * changing its counterpart too.
 */
const FACTS = [
  '克制草，受水克制。',
  '克制火，受雷克制。',
  '克制水，受岩克制。',
  '克制岩，受草克制。',
  '克制雷，受风克制。',
  '克制风，受火克制。',
  '与暗互相克制。',
  '与光互相克制。',
];

/** Explanations that windows show by number. */
export default table('mExplain', [
  {
    id: 1,
    type: '地下城',
    Explain: '消耗体力进入地下城。每章有五关，打败最后一关的首领可解锁下一章。\n失败不会损失已获得的物品。',
  },
  { id: 2, type: '召唤', Explain: '每10次召唤必得四星以上同伴，90次内必得五星同伴。\n重复的同伴会转化为誓约。' },
  { id: 5, type: '镶嵌', Explain: '宝石要镶在同色的孔里。卸下宝石不会损坏它。\n更换装备时，宝石可以随之转移。' },
  { id: 8, type: '重铸', Explain: '重铸会重新决定装备的属性词条。\n使用命运之锁，可以留下最多两条。' },
  { id: 13, type: '合成', Explain: '收集材料，合成更好的宝石、装备和道具。\n部分配方需要推进地下城后解锁。' },
  { id: 206, type: '月神梦境', Explain: '通过前一层后解锁。' },
  { id: 207, type: '月神梦境', Explain: '梦境的属性会随月相改变。' },
  ...FACTS.map((text, i) => ({ id: 208 + i, type: `${ELEMENTS[i + 1]}属性`, Explain: `${ELEMENTS[i + 1]}${text}` })),
  { id: 216, type: '月神梦境', Explain: '这扇门锁着，需要梦境之匙。' },
  { id: 219, type: '宠物进化', Explain: '进化提升宠物的基础属性与等级上限。' },
  { id: 220, type: '宠物觉醒', Explain: '觉醒强化宠物的专属技能，需要同名精魄。' },
  { id: 221, type: '宠物技能', Explain: '每只宠物最多学习四个技能。新技能有几率替换旧技能。' },
  { id: 231, type: '输出', Explain: '输出型宠物擅长攻击。' },
  { id: 232, type: '增益', Explain: '增益型宠物让同伴变得更强。' },
  { id: 233, type: '恢复', Explain: '恢复型宠物照顾大家的伤。' },
  { id: 234, type: '特殊', Explain: '特殊型宠物会给敌人添麻烦。' },
  { id: 236, type: '提升', Explain: '升级、换装、镶嵌宝石都能提升战力。' },
  {
    id: 249,
    type: '自选祈愿',
    Explain: '选定一位同伴后，她或他的出现几率大幅提高。\n每10次必得四星以上同伴，祈愿结束前可以更换。',
  },
  { id: 253, type: '远征战令', Explain: '完成任务获得远征印记，提升战令等级。' },
  {
    id: 259,
    type: '神启祈愿',
    Explain: '选定一位五星同伴。没有得到选定的同伴时，下一位五星必定是她或他。',
  },
  { id: 301, type: '无光深渊', Explain: '深渊罗盘指向下一层的入口。\n每七层的首领会带着两道诅咒出现。' },
  { id: 358, type: '熔炉', Explain: '投入装备获得熔炼值，熔炉升级后可得护石。' },
]);
