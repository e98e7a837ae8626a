/** The child names of a preset row; the team windows of the multi-team modes lay their rows out the same way. */
export class PresetConst_yushe_ty {
  // What a tap selects.
  readonly type_xz_team = 0;
  readonly type_xz_js = 1;
  readonly type_xz_pet = 2;
  readonly type_xz_skill = 3;
  readonly type_xz_equip = 4;

  /** Move up, move down, use, delete. */
  readonly function_com = ['n14', 'n15', 'n16', 'n17'] as const;
  readonly character_com = ['n18', 'n19', 'n20'] as const;
  readonly pet_com = ['n21', 'n22', 'n23'] as const;
  readonly skill_com = ['n24', 'n25', 'n26'] as const;
  /** For the slot codes from 1001 on. */
  // biome-ignore format: two lines as on the screen
  readonly equip_com = [
    'n27', 'n28', 'n29', 'n30', 'n31', 'n32', 'n33', 'n34', 'n35',
    'n36', 'n43', 'n44', 'n47', 'n48', 'n49', 'n50', 'n59', 'n60',
  ] as const;
  readonly team_name_com = 'm_n38';
  readonly team_icon_com = 'm_n51';
  readonly team_waiting_com = 'm_n54';
  /** The plan button and the plan list. */
  readonly function_plan = ['n52', 'n57'] as const;
}
