/**
 * English for the heading and rules of the skill window, with the level cap of 10 as prose.
 */
export default {
  战技说明: 'About Tactics',
  '被动技能对所有同伴生效。三种圣契的等级，决定其余被动技能的上限。\n冒险技能激活后可以放入阵容，最高可升至10级。':
    'Passive skills work for all companions. The levels of the three pacts cap the other passive skills.\nOnce activated, adventure skills can be put into the line-up and raised to level 10.',
};
