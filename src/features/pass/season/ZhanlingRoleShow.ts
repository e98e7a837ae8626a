export interface RoleReveal {
  id: number;
  role_id: number;
  index: number;
  isRole: boolean;
  isTrans: boolean;
}

/** Presents a character that was just claimed. TODO(gacha): it shares the presentation of a first draw. */
export class ZhanlingRoleShow {
  reveal(_role: RoleReveal): void {}

  destroy(): void {}
}
