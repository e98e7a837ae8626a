/**
 * English for two heroes' resources and forms. The cast to `Record<string, string>` lets any
 * string serve as a key.
 */
export default {
  怒意: 'Wrath',
  怒意积满后进入暮色形态: 'Enters Dusk Form at full Wrath',
  暮色形态: 'Dusk Form',
  普通攻击得到强化: 'Basic attacks are empowered',
  星能: 'Star Power',
  '星能越多，技能越强': 'The more Star Power, the stronger the skills',
  星能耗尽: 'Drained',
  暂时无法积蓄星能: 'Cannot gather Star Power for a while',
} as Record<string, string>;
