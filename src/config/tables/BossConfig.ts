/** Monsters, bosses and their drops. */
export class BossConfig {}
