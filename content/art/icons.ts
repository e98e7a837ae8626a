/**
 * The item icons that tables can name: `iconFor('sword', 4)` answers the icon id for the column `icon`. Only icons that
 * a table has asked for are painted. `shapes` are silhouettes of the icon set game-icons; a variant picks one of them.
 */

export type Material =
  | 'steel'
  | 'silver'
  | 'gold'
  | 'bronze'
  | 'wood'
  | 'leather'
  | 'bone'
  | 'paper'
  | 'ruby'
  | 'amber'
  | 'jade'
  | 'sapphire'
  | 'violet'
  | 'rose'
  | 'ink'
  | 'frost'
  | 'aqua';

/** Number (never reused), silhouettes, and the materials of the large and the small parts; `quality` follows the item. */
export type IconLook = readonly [no: number, shapes: string, main: Material | 'quality', trim?: Material | 'quality'];

/**
 * A row's number and a silhouette's place in its list both go into the id that `iconFor` answers.
 * Moving or removing a name therefore changes what existing ids show, and a longer list changes
 * where high variants wrap round. Numbers must be unique and below 1000, or ids would meet those
 * of another row or of `iconOf`. A row without a trim has its small parts painted in the main
 * material as well. `as const` with `satisfies` keeps the literal keys for `ItemIconKind` while
 * rows are still checked against `IconLook`.
 */
export const ITEM_ICONS = {
  // weapons
  sword: [101, 'broadsword winged-sword rune-sword relic-blade pointy-sword', 'steel', 'quality'],
  greatsword: [102, 'two-handed-sword energy-sword croc-sword', 'steel', 'quality'],
  dagger: [103, 'plain-dagger broad-dagger curvy-knife sacrificial-dagger', 'steel', 'quality'],
  axe: [104, 'battle-axe sharp-axe war-axe magic-axe', 'steel', 'quality'],
  hammer: [105, 'warhammer flanged-mace thor-hammer spiked-mace', 'steel', 'quality'],
  spear: [106, 'barbed-spear spear-hook ice-spear sharp-halberd', 'steel', 'quality'],
  scythe: [107, 'scythe reaper-scythe', 'steel', 'quality'],
  bow: [108, 'bow-arrow pocket-bow crossbow', 'wood', 'quality'],
  staff: [109, 'wizard-staff crescent-staff skull-staff lunar-wand', 'wood', 'quality'],
  wand: [110, 'crystal-wand orb-wand fairy-wand', 'quality', 'gold'],
  katana: [111, 'katana shining-sword cracked-saber', 'steel', 'quality'],
  claws: [112, 'steel-claws wolverine-claws plate-claw', 'steel', 'quality'],
  gun: [113, 'pistol-gun laser-gun ray-gun', 'bronze', 'quality'],
  grimoire: [114, 'spell-book evil-book black-book book-aura', 'quality', 'gold'],
  orb: [115, 'crystal-ball dragon-orb frozen-orb unstable-orb', 'quality', 'gold'],
  // armour
  helmet: [201, 'closed-barbute visored-helm black-knight-helm horned-helm elf-helmet', 'steel', 'quality'],
  hat: [202, 'pointy-hat crown jewel-crown laurel-crown', 'quality', 'gold'],
  armour: [203, 'breastplate lamellar chest-armor layered-armor scale-mail', 'steel', 'quality'],
  robe: [204, 'robe wing-cloak leather-vest', 'quality', 'gold'],
  gloves: [205, 'gauntlet gloves mailed-fist', 'steel', 'quality'],
  belt: [206, 'belt belt-buckles belt-armor', 'leather', 'quality'],
  trousers: [207, 'armored-pants leg-armor greaves', 'steel', 'quality'],
  boots: [208, 'boots leather-boot metal-boot steeltoe-boots', 'leather', 'quality'],
  shoulders: [209, 'pauldrons shoulder-armor spiked-shoulder-armor', 'steel', 'quality'],
  cape: [210, 'cape cloak vampire-cape', 'quality', 'gold'],
  shield: [211, 'checked-shield dragon-shield bordered-shield winged-shield round-shield', 'steel', 'quality'],
  // jewellery
  ring: [301, 'ring diamond-ring power-ring skull-ring', 'gold', 'quality'],
  necklace: [302, 'gem-necklace necklace emerald-necklace feather-necklace', 'gold', 'quality'],
  amulet: [303, 'gem-pendant tribal-pendant heart-necklace', 'quality', 'gold'],
  earring: [304, 'crystal-earrings drop-earrings heart-earrings', 'quality', 'gold'],
  relic: [305, 'jeweled-chalice totem snake-totem shinto-shrine-mirror crystal-shrine', 'gold', 'quality'],
  mask: [306, 'totem-mask bird-mask ceremonial-mask carnival-mask', 'quality', 'gold'],
  rune: [307, 'rune-stone stone-tablet magic-swirl', 'ink', 'quality'],
  medal: [308, 'medal star-medal ribbon-medal medal-skull', 'gold', 'quality'],
  soulRelic: [309, 'lantern-flame skull-in-jar concentration-orb extraction-orb', 'quality', 'steel'],
  // gems
  ruby: [401, 'cut-diamond gems fire-gem', 'ruby'],
  topaz: [402, 'emerald gems cut-diamond', 'amber'],
  emerald: [403, 'emerald gems cut-diamond', 'jade'],
  sapphire: [404, 'diamonds gems cut-diamond', 'sapphire'],
  amethyst: [405, 'crystal-growth gems cut-diamond', 'violet'],
  pearl: [406, 'oyster-pearl mineral-pearls', 'frost', 'rose'],
  crystal: [407, 'floating-crystal crystal-cluster crystal-bars crystal-shine', 'quality'],
  soulstone: [408, 'mineral-heart glass-heart dripping-stone', 'quality'],
  // potions and food
  healthPotion: [501, 'health-potion round-potion heart-bottle', 'ruby', 'frost'],
  manaPotion: [502, 'potion-ball round-potion standing-potion', 'sapphire', 'frost'],
  staminaPotion: [503, 'standing-potion bubbling-flask round-bottom-flask', 'jade', 'frost'],
  elixir: [504, 'magic-potion fizzing-flask square-bottle potion-of-madness', 'quality', 'frost'],
  expPotion: [505, 'square-bottle vial bubbling-flask', 'amber', 'frost'],
  food: [506, 'meat cake-slice sliced-bread fruit-bowl shiny-apple steak', 'amber', 'ruby'],
  petFood: [507, 'berries-bowl dog-bowl fried-fish honeypot', 'amber', 'jade'],
  // paper
  scroll: [601, 'tied-scroll scroll-unfurled scroll-quill', 'paper', 'quality'],
  blueprint: [602, 'armor-blueprint scroll-unfurled', 'sapphire', 'paper'],
  skillBook: [603, 'book-cover secret-book white-book open-book', 'quality', 'gold'],
  map: [604, 'treasure-map compass', 'paper', 'ruby'],
  ticket: [605, 'ticket card-random card-pickup', 'quality', 'gold'],
  letter: [606, 'love-letter envelope', 'paper', 'ruby'],
  fragment: [607, 'jigsaw-piece stone-stack', 'quality'],
  // materials
  ore: [701, 'ore rock stone-pile', 'steel', 'quality'],
  ingot: [702, 'gold-bar metal-bar', 'quality'],
  wood: [703, 'wood-pile wood-beam log', 'wood'],
  leather: [704, 'animal-hide', 'leather'],
  cloth: [705, 'rolled-cloth wool', 'quality', 'paper'],
  herb: [706, 'flowers herbs-bundle three-leaves lotus-flower fire-flower', 'jade', 'rose'],
  feather: [707, 'feather two-feathers feathered-wing', 'quality'],
  bone: [708, 'crossed-bones fangs jawbone dinosaur-bones', 'bone'],
  scale: [709, 'dorsal-scales fish-scales turtle-shell', 'quality'],
  dust: [710, 'powder powder-bag salt-shaker', 'quality', 'leather'],
  essence: [711, 'fluffy-flame water-drop frostfire moebius-star', 'quality'],
  forgeStone: [712, 'anvil gear-hammer sword-mold sword-smithing', 'steel', 'quality'],
  screw: [713, 'gears cog processor', 'bronze', 'quality'],
  furniture: [714, 'wooden-chair bed table bookshelf piano-keys park-bench', 'wood', 'quality'],
  statue: [715, 'colombian-statue obelisk griffin-symbol stone-throne', 'quality', 'steel'],
  plant: [716, 'flower-pot palm-tree pine-tree', 'jade', 'bronze'],
  // currencies
  gold: [801, 'two-coins coins coins-pile crown-coin', 'gold'],
  stone: [802, 'floating-crystal crystal-growth gems', 'aqua'],
  stamina: [803, 'lightning-trio power-lightning focused-lightning', 'amber'],
  exp: [804, 'upgrade star-formation rank-3', 'violet', 'gold'],
  honour: [805, 'laurels-trophy trophy diamond-trophy', 'gold', 'ruby'],
  token: [806, 'star-swirl rosa-shield police-badge justice-star', 'quality', 'gold'],
  summonTicket: [807, 'card-pick star-gate star-key', 'quality', 'gold'],
  heart: [808, 'shining-heart hearts heart-wings', 'rose'],
  dice: [809, 'perspective-dice-six perspective-dice-six-faces-random rolling-dices', 'quality'],
  // containers
  chest: [901, 'locked-chest open-treasure-chest chest mimic-chest', 'wood', 'quality'],
  gift: [902, 'present gift-of-knowledge', 'quality', 'gold'],
  purse: [903, 'shiny-purse swap-bag pouch-with-beads knapsack', 'leather', 'quality'],
  key: [904, 'key skeleton-key boss-key star-key', 'quality'],
  // companions
  petEgg: [951, 'big-egg dinosaur-egg cosmic-egg egg-eye', 'quality', 'gold'],
  petStone: [952, 'paw-heart paw-print dragon-spiral bird-claw', 'quality'],
  cage: [953, 'bird-cage wolf-trap fishing-net', 'bronze', 'quality'],
  roleShard: [954, 'shard-sword crystalize kaleidoscope-pearls', 'quality'],
  roleCard: [955, 'swordwoman swordman wizard-face elf-ear archer', 'quality', 'gold'],
  title: [956, 'swords-emblem batwing-emblem winged-emblem', 'gold', 'quality'],
  skin: [957, 'clothes dress kimono', 'quality', 'gold'],
  unknown: [0, 'uncertainty', 'steel'],
} as const satisfies Readonly<Record<string, IconLook>>;

/**
 * Taken from the table, so a new row is a valid kind at once and a misspelt kind in a call fails
 * to compile.
 */
export type ItemIconKind = keyof typeof ITEM_ICONS;

/** An icon of one item: a silhouette and the materials of its large and small parts, such as "key silver sapphire". */
export type OwnIcon = `${string} ${Material}`;
/**
 * `GROUNDS` in likenessIcon.ts holds an outline for each of these except `statue`, which is drawn
 * and returned before the lookup. A new form needs an outline there or a branch of its own.
 */
export type Likeness = 'card' | 'shard' | 'spirit' | 'contract' | 'statue';

/** What an icon shows. `emblem` is a second silhouette, in gold on the first. */
export type IconDesign = { quality: number } & (
  | { shape: string; main: Material | 'quality'; trim?: Material | 'quality' | undefined; emblem?: string }
  | { form: Likeness; actor: string; ground: Material }
  /** A house or an ornament of the home's street. */
  | { piece: string }
);

/** The icons that were asked for by their ids, for the content builder. */
export const wantedIcons = new Map<number, IconDesign>();

/** Ids of kinds have six digits; the others lie above them and follow from the design. */
const FIRST_OWN_ID = 1_000_000;

/**
 * Computes an id from the content of a design alone and records the design under it, so the order
 * of calls has no influence on the number and equal designs share one entry. Fields must be
 * written in the same order each time, because the id comes from the JSON text: `{ quality, piece
 * }` and `{ piece, quality }` count as two designs.
 */
export function iconOf(design: IconDesign): number {
  const key = JSON.stringify(design);
  // Characters are taken in one by one: the opening brace, code 123, turns 5381 into 5381 * 33 +
  // 123 = 177696, and the quote after it, code 34, makes that 5864002. The remainder at each step
  // keeps the product far below 2 ** 53, so the arithmetic stays exact.
  let hash = 5381;
  for (let i = 0; i < key.length; i++) hash = (hash * 33 + key.charCodeAt(i)) % 899_999_963;
  // Ids run from 1000000 to 900999962, which is above the kinds and still fits a signed 32-bit
  // integer.
  const id = FIRST_OWN_ID + hash;
  // A free id compares the design with itself and passes, and so does a repeated request for the
  // same design. Two different designs with one hash throw here, before the entry is overwritten;
  // otherwise the first asker would get the second one's picture.
  if (key !== JSON.stringify(wantedIcons.get(id) ?? design)) throw new Error(`Two icons have the id of ${key}`);
  wantedIcons.set(id, design);
  return id;
}

/**
 * `Object.hasOwn` looks at the table's own keys only, so an inherited name such as `toString` is
 * no kind. The type guard narrows both ways: what fails it is an `OwnIcon` in `iconFor`.
 */
const isKind = (icon: string): icon is ItemIconKind => Object.hasOwn(ITEM_ICONS, icon);

/** The id of an icon in the colours of a quality (1 to 7). That of a kind is its number, variant and quality. */
export function iconFor(icon: ItemIconKind | OwnIcon, quality = 1, variant = 0): number {
  if (!isKind(icon)) {
    // "key silver sapphire" becomes shape `key`, main `silver` and trim `sapphire`. With two words
    // `trim` is undefined, which JSON leaves out of the key, and the main material then covers the
    // small parts too. `variant` plays no part here, and the quality goes in as given, so each
    // quality has its own design.
    const [shape, main, trim] = icon.split(' ') as [string, Material, Material?];
    return iconOf({ quality, shape, main, trim });
  }
  // The annotation widens the row to `IconLook`, since the literal type of a row such as `bone`
  // has no fourth place to read `trim` from.
  const [no, names, main, trim]: IconLook = ITEM_ICONS[icon];
  const shapes = names.split(' ');
  // Variants wrap round the list: `sword` has five silhouettes, so variant 7 takes place 2,
  // `rune-sword`. A variant has to be a whole number from 0 up to land on a place.
  const place = variant % shapes.length;
  // The last digit is the quality, held between 0 and 7, the digits before it the place, and the
  // thousands the number of the kind. `sword` with quality 4 and variant 7 gives 101000 + 20 + 4 =
  // 101024.
  const id = no * 1000 + place * 10 + Math.min(7, Math.max(0, quality));
  // `id % 10` reads back the limited quality, so a request for quality 9 is recorded as 7, in step
  // with its id. Asking again only writes an equal design, which is why no clash check is needed
  // as in `iconOf`.
  wantedIcons.set(id, { quality: id % 10, shape: shapes[place]!, main, trim });
  return id;
}
