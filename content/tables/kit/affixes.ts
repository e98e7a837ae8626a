/**
 * Some qualities of elites and bosses show on those whom they hit. Such a quality has a buff row of its own that says so; its
 * id is this much above that of the buff which the victim gets.
 */
export const ON_HIT = 5000;
