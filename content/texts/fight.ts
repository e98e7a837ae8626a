/**
 * Short labels for fights; single characters such as 闪 are whole keys.
 */
export default {
  主动技能: 'Active skill',
  天赋技能: 'Talent',
  宠: 'Pet',
  闪: 'Miss',
  斩: 'Execute',
  盾: 'Shield',
} as Record<string, string>;
