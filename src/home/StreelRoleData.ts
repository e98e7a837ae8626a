/** Where a character is on the street. */
export class StreelRoleData {
  role_id = 0;
  state = 0;
  squX = 0;
  /** The lane, 0 to 4. */
  squY = 0;
  del = false;
}
