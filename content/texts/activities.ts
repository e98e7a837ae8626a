/** The rules of all timed events. */
export default {
  '达到{0}级后开启': 'Opens at level {0}',
  '通关地下城{0}后开启': 'Opens after dungeon stage {0}',
};
