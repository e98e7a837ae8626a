/** How the keys of a style's glyphs map to the images of the package "fightUI". */
interface GlyphSet {
  digits: string;
  /** For the units of large numbers and their point. */
  letters: string;
  more: Readonly<Record<string, string>>;
  /** The image in front of the number. */
  header?: string;
}

const HIT: GlyphSet = { digits: 'hit', letters: 'hit_', more: { w: 'hitw', y: 'hity' } };

// biome-ignore format: one style a line
export const GLYPH_SETS: Readonly<Record<string, GlyphSet | undefined>> = {
  self_skill: { digits: 'l', letters: 'new_skill_', header: 'l17', more: { '/': 'l14', '-': 'l13', '+': 'l15', '.': 'new_skill_point', q: 'l10', w: 'l11', y: 'l12' } },
  shit: { digits: 'hurt', letters: 'hurt_', more: { '/': 'hurt_0', '+': 'hurt+', '-': 'hurt-', '.': 'hurt_point', q: 'hurtq', w: 'hurtw', y: 'hurty' } },
  srecover: { digits: 'r', letters: 'recover_', more: { t: 'r-tb' } },
  srecover_energy: { digits: 'skill', letters: 'skill_', more: { s: 'skilladd', '-': 'skill-' } },
  hit: HIT,
  crit: HIT,
  pet_hit: { ...HIT, header: 'pet_1' },
  pet_skill: { ...HIT, header: 'pet_2' },
  zhiyuan_hit: { ...HIT, header: 'sc1' },
  zhiyuan_skill: { ...HIT, header: 'sc2' },
  pet_crit: { digits: 'petcrit', letters: 'baoshang_', header: 'img_pet', more: { w: 'petcritw', y: 'petcrity', '-': 'petcrit-' } },
  zhiyuan_crit: { digits: 'crit', letters: 'crit_', header: 'sc3', more: { w: 'critw', y: 'crity', '-': 'crit-' } },
  sdun: { digits: 'sdun', letters: 'shield_', header: 's-tb', more: { '/': 'sdun_0', '+': 'sdun+', '-': 'sdun-', '.': 'shield_point', q: 'sdunq', w: 'sdunw', y: 'sduny' } },
};

/** Key to image name for one style. */
export function glyphNames({ digits, letters, more, header }: GlyphSet): Record<string, string> {
  const names: Record<string, string> = { ...more, P: `${letters}point` };
  for (const digit of '0123456789') names[digit] = digits + digit;
  for (const unit of 'ABCDEF') names[unit] = letters + unit;
  if (header) names[header] = header;
  return names;
}
