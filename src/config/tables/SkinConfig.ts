/** Character skins by id and by portrait. */
export class SkinConfig {}
