/** Characters and all that they grow through. */
export class RoleConfig {}
