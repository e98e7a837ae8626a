/** The gacha pools in the order of their tabs; also the parameter of the module "chouka". */
export const CardPoolType = {
  /** Characters for beginners. */
  RoleXS: 0,
  /** Limited characters for special tickets. */
  RoleXD_SP: 1,
  /** Characters that the player selects. */
  Role_SELFSELECT: 2,
  /** The same for special tickets. */
  RoleSQ: 3,
  /** Limited characters. */
  RoleXD: 4,
  /** The lasting pool of characters. */
  RoleCZ: 5,
  /** The lasting pool of pets. */
  PetCZ: 6,
} as const;
export type Pool = (typeof CardPoolType)[keyof typeof CardPoolType];
