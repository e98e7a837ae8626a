/**
 * Maps the Chinese name of each title to its English text.
 */
export default {
  冒险新人: 'Green Adventurer',
  洞窟常客: 'Cave Regular',
  屠龙者: 'Dragon Slayer',
};
