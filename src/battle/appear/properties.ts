/*
 * Turns a field-by-field update of a scene object into stored values and visible changes. The kind
 * of actor picks a table of handlers keyed by field name; each field is first written to the
 * actor's record and then given to the handler of that name, if there is one. The tables for
 * monsters and players both build on a common one. On the city map the own character's update is
 * only stored, and no handler runs.
 */
import { type Cell, toInt } from '@/config/archive/cells';
import { GConst } from '@/core/const/GConst';
import { ObjTypeCons } from '@/core/const/ObjTypeCons';
import { GEvent } from '@/core/events/GEvent';
import { use } from '@/core/registry';
import { GameService } from '@/core/services/GameService';
import { gettext } from '@/core/text/GetTextUtil';
import { projUtils } from '@/core/util/projUtils';
import { clock } from '@/engine/clock';
import { GameSceneManager } from '@/scene/GameSceneManager';
import { QueueMgr } from '@/scene/move/QueueMgr';
import { type Actor, isOwn } from '../actor';

type Effects = Readonly<Record<string, (actor: Actor, value: Cell) => void>>;

/** A chest monster shows what it is at this stage; the fight begins at the other. */
const REVEALED = 1;
const SURPRISE_VOICE = 14;
const TRANSFORM_SOUND = 'dz11';
const TRANSFORM_SOUND_DELAY = 500;
const BORN = 1;

const COMMON: Effects = {
  color: (actor) => actor.updataNameColor(),
  clothtid: (actor, style) => actor.setStyle(Number(style)),
  swordid: (actor, style) => actor.setWeapon(Number(style)),
  horseid: (actor, id) => actor.setHorse(Number(id)),
  petkb: (actor, rage) => actor.setKuangbaoEff(Number(rage)),
  state(actor, state) {
    actor.updateState(Number(state));
    // Read after updateState, so that it sees whatever the new state has changed.
    if (actor.isDead) GEvent.event.notifyEvent(GEvent.EVENT_UNLOCK, actor.id);
  },
};

const OF_MONSTERS: Effects = {
  ...COMMON,
  name: (actor, name) => actor.setName(String(name)),
  // Replaces the common handler, which works only because COMMON is spread in before it.
  horseid(actor, id) {
    if (isOwn(actor)) GConst.IS_RIDING = Number(id) > 0;
    actor.setHorse(Number(id));
  },
  type3_action(actor, action) {
    if (toInt(action) === BORN) actor.playAction('birth', -1, true);
  },
  bxg_henshin: (actor, stage) => transform(actor, toInt(stage)),
  owner_id: (actor, owner) => changeOwner(actor, toInt(owner)),
};

const OF_PLAYERS: Effects = {
  ...COMMON,
  titleid: (actor, id) => actor.setTitle(Number(id)),
  csid: (actor, id) => actor.setCS(Number(id)),
  level: (actor, level) => actor.levelUp(Number(level)),
  paralysis: (actor, value) => actor.updataShihua(Number(value)),
  // Sets the id in the scene's own record before initSetHurt runs; for other actors nothing
  // happens here.
  js_id(actor, id) {
    const own = GameService.scene.mySceneInfo;
    if (!own || !isOwn(actor)) return;
    own.js_id = Number(id);
    use('Calculatedamage').initSetHurt();
  },
};

/** Stores the changed fields in the object's record and shows them on its actor. */
export function changeProperties(data: Readonly<Record<string, unknown>>): void {
  const id = Number(data.id);
  const own = GameService.scene.mySceneInfo;
  if (id === GConst.myId && own?.sceneid === GConst.ID_MAP_CITY) {
    for (const [field, value] of Object.entries(data)) store(own, field, value);
    return;
  }
  const actor = GameSceneManager.getMonster(id);
  // An update for an object without an actor is dropped whole, and nothing of it is kept for
  // later.
  if (!actor) return;
  const effects = actor.isMonster ? OF_MONSTERS : OF_PLAYERS;
  for (const [field, value] of Object.entries(data)) {
    store(actor.getInfo(), field, value);
    // A field without a handler is only stored. The own-property check keeps inherited names such
    // as "toString" from being taken for handlers.
    if (Object.hasOwn(effects, field)) effects[field]!(actor, value as Cell);
  }
}

/** Only into a field that the record has, and as a number where it holds one. */
function store(record: object | null, field: string, value: unknown): void {
  if (!record || !Object.hasOwn(record, field)) return;
  const fields = record as Record<string, unknown>;
  // The type held so far decides: a field holding 3 turns "12" into 12, while one holding a string
  // or null takes the value as it comes.
  fields[field] = typeof fields[field] === 'number' ? Number(value) : value;
}

function transform(monster: Actor, stage: number): void {
  if (stage === REVEALED) {
    GameSceneManager.getPlayer()?.showTanhao(true);
  } else {
    GConst.Fight_ISBX = true;
    use('JueseManager').playRoleMusic(SURPRISE_VOICE);
  }
  QueueMgr.ins.allPlayAttack_Idle();
  clock.once(TRANSFORM_SOUND_DELAY, () => use('GameSoundManager').I.playSND(TRANSFORM_SOUND));
  // Stage 0 plays "open01" and stage 1 plays "open02".
  monster.playAction(`open0${stage + 1}`, -1, true);
}

function changeOwner(monster: Actor, owner: number): void {
  monster.misMy = owner === GConst.myId;
  // With another owner only the flag changes; the tip, the queue and the notice are for a monster
  // that is now the player's.
  if (!monster.misMy) return;
  if (!GConst.DEBUG_VER_RELEASE) projUtils.showTip(monster.infoName() + gettext('加入了队伍'));
  QueueMgr.ins.addSelfQueue(monster.id);
  GEvent.event.notifyEvent(GEvent.HIDE_FRIEND, monster.id, ObjTypeCons.OBJTYPE_SERVER);
}
