/** Further names of a creature's motions. As a pet it is asked for the party's combo and critical attacks too. */
export const CREATURE_NAMES: Readonly<Record<string, string>> = {
  run: 'walk2',
  magic: 'skill',
  skill2: 'skill',
  skill3: 'skill',
  hit: 'stuck',
  stand: 'idle',
  attack1: 'attack',
  attack2: 'attack',
  attack3: 'attack',
  attack_violent: 'attack',
};
