/** Pets, their growth and skills. */
export class PetConfig {}
