/** Types of message 1423. The two lowest let the map run; all others stop it. */
export const PauseType = {
  timeStopEnd: -1,
  resume: 0,
  pause: 1,
  capture: 2,
  portalWindow: 3,
  towerSkills: 4,
  portalSkill: 5,
  endlessBag: 6,
} as const;

export const resumesMap = (type: number): boolean => type === PauseType.resume || type === PauseType.timeStopEnd;
