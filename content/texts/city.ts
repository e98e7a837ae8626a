/** Windows of the main city. */
export default {
  离线收益: 'While you were away',
  前往领取: 'Collect',
  '{0}/小时\n经验+{1}/小时': '{0} an hour\nExperience +{1} an hour',
  '累计奖励:{0};{1}经验': 'Collected so far: {0}; {1} experience',
  奖励已满: 'The tree is full',
};
