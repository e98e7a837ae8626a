export default {
  主动技能: 'Active skill',
  天赋技能: 'Talent',
} as Record<string, string>;
