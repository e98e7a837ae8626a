/*
 * Runs a visit to a campaign chapter that plays on one village map, on top of what Chapter does
 * for plots and events. Used events, played plot rows and the victory are kept in campaignState
 * and outlast the visit, while skills and the open offer are cleared when the run ends. started
 * has to come first, since it stores the run that later steps read; floorBuilt then sets up the
 * map from the lasting state. Won fights lead to skill offers, and the boss's fall records the
 * victory.
 */
import { BLESSINGS } from '#content/tables/kit/blessings';
import { BURNING_VILLAGE, CAMPAIGN_SKILLS, VILLAGE_LORD, VILLAGE_PLOTS, VILLAGERS } from '#content/tables/kit/campaign';
import { POTIONS } from '#content/tables/kit/drops';
import { bossOf, SMALL_KINDS, smallMonsterOf } from '#content/tables/kit/monsters';
import type { CampaignEventRow, CampaignRow } from '@/config/tables/ZhanYiConfig';
import { Cmd } from '@/core/net/messages';
import { random, randomInt } from '@/engine/random';
import { CampaignEventKind as Kind } from '@/story/campaign/map/eventKinds';
import { perPlayer } from '../../api';
import { refuse } from '../../kit';
import type { Player } from '../../Player';
import { dropCoins, grantBoon } from '../events/gifts';
import { supply } from '../loot/adventureBag';
import { dropSpoils } from '../loot/spoils';
import type { Floor } from '../map/Floor';
import type { Run } from '../Run';
import type { Monster, MonsterPlan } from '../units/Monster';
import { Chapter, cellOf, eventsOf, newChapterState, PLOT_DELAY } from './Chapter';
import { dungeonProgress } from './dungeon';

const CHEST = 111;
const CHEST_BAGS = 3;
/** The monsters are those of this chapter of the dungeon. */
const FIRE_CHAPTER = 8;
const PACKS = [
  { x: 96, y: 88 },
  { x: 156, y: 56 },
  { x: 260, y: 84 },
];
const POTION_STOCK = 3;
/**
 * An offer needs this many ids that aren't taken yet. The last offer comes after two picks, so
 * CAMPAIGN_SKILLS has to have at least five rows.
 */
const OFFERED = 3;
const MOST_SKILLS = 3;

/** What lasts from one visit of the chapter to the next. */
export const campaignState = perPlayer(() => ({ ...newChapterState(), isWon: false }));

const allEvents = () => eventsOf(BURNING_VILLAGE.chapter);
const isChest = ({ event }: CampaignEventRow): boolean => event === CHEST || event === Kind.coinBags;

/** The chapter's entry of message 12390. */
export function villageProgress(player: Player) {
  const { isWon, used } = campaignState(player);
  // An altar with uses left isn't in used and doesn't count yet. Five used events, two of them
  // chests or coin bags, give baoxiang 2 and shijian 3.
  const done = allEvents().filter(({ id }) => used.has(id));
  const baoxiang = done.filter(isChest).length;
  return { boss: Number(isWon), baoxiang, shijian: done.length - baoxiang };
}

/** The burning village: plots, a survivor, events, and a lord who appears once the seal is broken. */
export class Campaign extends Chapter {
  readonly stage: number;
  readonly revives: number;
  private readonly skills: number[] = [];
  private offer: number[] = [];

  /** `sendProgress` sends message 12390, which also has the other chapters. */
  constructor(
    player: Player,
    private readonly chapter: CampaignRow,
    private readonly sendProgress: () => void,
  ) {
    // Chapter works on the lasting state itself, so the events and plot rows that it records are
    // still there on the next visit.
    super(player, chapter.id, VILLAGERS, campaignState(player));
    // The monsters are as strong as those that the player has last beaten.
    this.stage = Math.max(1, dungeonProgress(player).cleared);
    this.revives = chapter.fuhuo;
  }

  plan() {
    return { map: BURNING_VILLAGE.map };
  }

  override started(run: Run): void {
    super.started(run);
    for (const potion of [POTIONS.life, POTIONS.energy]) supply(this.player, potion, POTION_STOCK);
  }

  floorBuilt(_: Run, floor: Floor): void {
    const party = Object.values(this.run.lineUp.js);
    for (const [label, { character }] of Object.entries(VILLAGERS)) {
      // Whoever walks with the player doesn't stand here as well.
      if (party.includes(character)) continue;
      if (label !== 'daixi' || !this.hasPlayed(VILLAGE_PLOTS.survivor)) this.showNpc(label);
    }
    for (const place of PACKS) floor.addPack(place, [this.small(), this.small(), this.small()]);
    // A used seal can't be used again, so on a later visit the lord has to be placed here; apply
    // places him only on the visit that breaks it.
    if (allEvents().some(({ id, event }) => event === Kind.seal && this.state.used.has(id))) this.wakeLord();
    // Only the plot is set here: shown passes it to startPlot, which counts the delay from the
    // moment when the map is shown.
    if (!this.hasPlayed(VILLAGE_PLOTS.arrival)) this.plot = VILLAGE_PLOTS.arrival;
  }

  override shown(run: Run): void {
    super.shown(run);
    // Send the skills again: the offer or the pick may have been lost with the connection.
    this.sendSkills();
  }

  killed(run: Run, monster: Monster): void {
    dropSpoils(run, monster, 0);
    if (monster.rank !== 'boss') return;
    campaignState(this.player).isWon = true;
    // While this plot is due, holdsEnd keeps the run from ending.
    this.startPlot(VILLAGE_PLOTS.victory);
    // Delayed, since the banner of the victory comes after its plot.
    run.after(2 * PLOT_DELAY, () => this.sendAllProgress());
  }

  fightWon(): void {
    if (campaignState(this.player).isWon || this.offer.length || this.skills.length >= MOST_SKILLS) return;
    const left = CAMPAIGN_SKILLS.map((_, i) => i + 1).filter((id) => !this.skills.includes(id));
    // splice takes each drawn id out of left, so an offer has no duplicates: from [1, 3, 4, 5, 6],
    // index 1 gives 3 and the next draw is from [1, 4, 5, 6].
    this.offer = Array.from({ length: OFFERED }, () => left.splice(Math.floor(random() * left.length), 1)[0]!);
    this.sendSkills();
  }

  ended(): void {
    this.skills.length = 0;
    this.offer = [];
    this.sendSkills();
    this.sendProgress();
  }

  override useEvent(id: unknown, choice: number): void {
    // This has to come before the counters, which are worked out from the used events that it
    // records.
    super.useEvent(id, choice);
    this.sendAllProgress();
  }

  takeSkill(id: number): void {
    if (!this.offer.includes(id)) refuse('请求无效');
    // With the offer emptied, a second pick from it is refused, and fightWon can make the next
    // one.
    this.offer = [];
    this.skills.push(id);
    grantBoon(this.run, CAMPAIGN_SKILLS[id - 1]!);
    this.sendSkills();
  }

  sendSkills(): void {
    const rand = Object.fromEntries(this.offer.map((id, i) => [i + 1, id]));
    this.player.push(Cmd.reqZTJN, { choice: this.skills, new: Number(this.offer.length > 0), rand });
  }

  sendCounters(): void {
    const { boss, baoxiang, shijian } = villageProgress(this.player);
    // The totals stand in the order boss, chests, events: '1;4;9' with the lord beaten, two chests
    // and three other events gives 1/1, 2/4 and 3/9.
    const [bosses, chests, events] = this.chapter.tansuojindu.split(';');
    this.player.push(Cmd.reqZXGInfl, {
      // No countdown: the chapter never starts over.
      time: 0,
      bs: `${boss}/${bosses}`,
      yc: `${shijian}/${events}`,
      bx: `${baoxiang}/${chests}`,
    });
  }

  protected meet(label: string): void {
    if (label !== 'daixi') this.say(label, '快去吧，我们守在这里。');
    else if (!this.hasPlayed(VILLAGE_PLOTS.survivor)) this.startPlot(VILLAGE_PLOTS.survivor, 0);
  }

  /**
   * The altar returns its own answer, as it may have uses left. The other kinds go on to
   * super.apply, which runs a dungeon room if the kind has one and answers true.
   */
  protected override apply(event: CampaignEventRow, choice: number): boolean {
    const { run } = this;
    const at = cellOf(event.coordinate);
    switch (event.event) {
      case Kind.altar:
        return this.bless(event, choice);
      case Kind.bell:
        dropCoins(run, at);
        run.floor.addPack(at, [this.small(), this.small()]);
        break;
      case CHEST:
        dropCoins(run, at, CHEST_BAGS);
        run.floor.drops.add(at, POTIONS.life, 1);
        break;
      case Kind.seal:
        this.wakeLord();
        this.startPlot(VILLAGE_PLOTS.seal);
        break;
    }
    return super.apply(event, choice);
  }

  private bless(altar: CampaignEventRow, blessing: number): boolean {
    const uses = altar.canshu.split('|');
    // Each part between '|' lists the blessings of one use. With '1;2|3;4' and altarUses at 1,
    // only 3 and 4 are accepted, and the count then reaches 2, the number of parts, which uses up
    // the altar.
    if (!uses[this.state.altarUses]?.split(';').includes(String(blessing))) refuse('请求无效');
    grantBoon(this.run, BLESSINGS[blessing - 1]!);
    return ++this.state.altarUses >= uses.length;
  }

  private wakeLord(): void {
    const { bl, x, y } = VILLAGE_LORD;
    this.run.floor.addPack({ x, y }, [{ row: bossOf(FIRE_CHAPTER), level: this.stage, look: { bl } }]);
  }

  private small(): MonsterPlan {
    return { row: smallMonsterOf(FIRE_CHAPTER, randomInt(1, SMALL_KINDS)), level: this.stage };
  }

  private sendAllProgress(): void {
    this.sendCounters();
    this.sendProgress();
  }
}
