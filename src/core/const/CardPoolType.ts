/** The gacha pools in the order of their tabs; also the parameter of the module "chouka". */
export const CardPoolType = {
  RoleXS: 0,
  RoleXD_SP: 1,
  Role_SELFSELECT: 2,
  RoleSQ: 3,
  RoleXD: 4,
  RoleCZ: 5,
  PetCZ: 6,
} as const;
export type Pool = (typeof CardPoolType)[keyof typeof CardPoolType];
