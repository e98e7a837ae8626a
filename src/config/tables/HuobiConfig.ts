/** The currencies that each window's top bar shows. */
export class HuobiConfig {}
