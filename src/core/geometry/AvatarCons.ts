type Actions = readonly string[];
/** An action's place in its group, counted from 1; undefined for one that isn't in it. */
type Places = Readonly<Record<string, number | undefined>>;

// biome-ignore format: one block
const ANIMATIONS: Readonly<Record<string, string>> = {
  2: 'walk', 3: 'walk', 4: 'attack', 6: 'stuck', 7: 'dead', 8: 'skill', 9: 'skill2', 10: 'idle2', 11: 'stand', 12: 'stand2', 13: 'win', 14: 'skill3', 15: 'walk2', 16: 'attack_idle', 17: 'attack_special', 18: 'attack_idle_special', 19: 'attack_violent', 20: 'attack1', 21: 'attack2', 22: 'attack3', 23: 'attack1_special', 24: 'attack2_special', 25: 'attack3_special', 26: 'idle3', 27: 'open',
};

/** Facings and actions of the actors in a scene, and the groups that decide what an actor plays next. */
export class AvatarCons {
  // Where an actor looks, clockwise from the top of the screen.
  /** Up. */
  static readonly DIR_T = 0;
  /** Up and right. */
  static readonly DIR_TR = 1;
  /** Right. */
  static readonly DIR_R = 2;
  /** Down and right. */
  static readonly DIR_RB = 3;
  /** Down. */
  static readonly DIR_B = 4;
  /** Down and left. */
  static readonly DIR_BL = 5;
  /** Left. */
  static readonly DIR_L = 6;
  /** Up and left. */
  static readonly DIR_LT = 7;
  /** None: the actor looks on as before, or finds no way. */
  static readonly DIR_ERR = -1;
  /** The side to which a skeleton is turned: it is drawn looking right, and mirrored to look left. */
  static readonly FACE_R = 1;
  static readonly FACE_L = -1;

  // Actions. Skeletons may have a second form of an animation, "…_special", for the time of a transformation.
  /** Stands; the skeleton decides in which way. */
  static readonly ACTION_IDLE = '1';
  /** Walks at the pace of the server's tracks. */
  static readonly ACTION_WALK = '2';
  /** The usual pace of players, with the same animation. */
  static readonly ACTION_RUN = '3';
  /** The one attack of monsters, and of whoever lacks the combo. */
  static readonly ACTION_ATTACK = '4';
  /** Casts, in actors of picture frames. */
  static readonly ACTION_MAGIC = '5';
  /** Flinches under a hit. */
  static readonly ACTION_HURT = '6';
  /** Falls, and stays down. */
  static readonly ACTION_DEAD = '7';
  /** Casts a skill. */
  static readonly ACTION_CONJURE = '8';
  /** Cheers after a fight. */
  static readonly ACTION_WIN = '13';
  /** Dashes; without that animation the actor walks. */
  static readonly ACTION_WALK2 = '15';
  /** Stands on guard between attacks. */
  static readonly ACTION_ATTACK_IDLE = '16';
  /** Attacks and stands on guard while transformed. */
  static readonly ACTION_ATTACK_SPECIAL = '17';
  static readonly ACTION_ATTACK_IDLE_SPECIAL = '18';
  /** A critical hit, and skills that strike. */
  static readonly ACTION_VIOLENT = '19';
  /** The combo: three attacks that follow one another. */
  static readonly ACTION_ATTACK1 = '20';
  static readonly ACTION_ATTACK2 = '21';
  static readonly ACTION_ATTACK3 = '22';
  /** The combo while transformed. */
  static readonly ACTION_ATTACK_SPECIAL1 = '23';
  static readonly ACTION_ATTACK_SPECIAL2 = '24';
  static readonly ACTION_ATTACK_SPECIAL3 = '25';

  // Nothing reads these; the ids themselves are known to `actName` or to a group below.
  static readonly DIR_1 = 0;
  static readonly DIR_2 = 1;
  static readonly DIR_3 = 2;
  static readonly DIR_4 = 3;
  static readonly DIR_5 = 4;
  static readonly DIR_6 = 5;
  static readonly DIR_7 = 6;
  static readonly DIR_8 = 7;
  static readonly ACTION_CONJURE2 = '9';
  static readonly ACTION_IDLE2 = '10';
  static readonly ACTION_STAND = '11';
  static readonly ACTION_STAND2 = '12';
  static readonly ACTION_CONJURE3 = '14';
  static readonly ACTION_IDLE3 = '26';
  static readonly ACTION_OPEN = '27';
  static readonly ACTION_ATTACK_STRENGTHEN = '28';
  static readonly ACTION_ATTACK_STRENGTHEN_SPECIAL = '29';
  static readonly ACTION_CONJURE1_SPECIAL = '30';
  static readonly ACTION_CONJURE2_SPECIAL = '31';
  static readonly ACTION_CONJURE3_SPECIAL = '32';
  static readonly ACTION_VIOLENT_SPECIAL = '33';

  /** Looping ones, played again when they end. */
  // biome-ignore format: pairs of id and animation
  static readonly TYPE_ACTION_NEXT_KEEP: Actions = ['1', 'idle', '10', 'idle2', '26', 'idle3', 'walk_special', 'walk2_special', '2', 'walk', '15', 'walk2', '3'];
  /** Those of them that move the actor. */
  static readonly TYPE_ACTION_WALK: Actions = ['walk_special', 'walk2_special', '2', 'walk', '15', 'walk2', '3'];
  /** The other actions wait while one of these plays. */
  // biome-ignore format: pairs of id and animation
  static readonly TYPE_ACTION_BIGSKILL: Actions = ['14', 'skill3', '32', 'skill3_special', '28', 'attack_strengthen', '29', 'attack_strengthen_special'];
  /** These cut off what waits. */
  static readonly TYPE_ACTION_BREAK: Actions = [...AvatarCons.TYPE_ACTION_BIGSKILL, '7', 'dead', 'bianshen'];
  /** When one of these ends the actor goes back to idle. */
  // biome-ignore format: pairs of id and animation
  static readonly TYPE_ACTION_NEXT_IDLE: Actions = ['4', 'attack', '17', 'attack_special', '18', 'attack_idle_special', '16', 'attack_idle', '19', 'attack_violent', '33', 'attack_violent_special', '20', 'attack1', '21', 'attack2', '22', 'attack3', '23', 'attack1_special', '24', 'attack2_special', '25', 'attack3_special', '6', 'stuck', '13', 'win', 'birth', '8', 'skill', '9', 'skill2', '14', 'skill3', '30', 'skill_special', '31', 'skill2_special', '32', 'skill3_special', '28', 'attack_strengthen', '29', 'attack_strengthen_special'];

  private static readonly places = new Map<Actions, Places>();

  static get type_action_next_idle(): Places {
    return AvatarCons.type_action_obj(AvatarCons.TYPE_ACTION_NEXT_IDLE);
  }
  static get type_action_nextKeep(): Places {
    return AvatarCons.type_action_obj(AvatarCons.TYPE_ACTION_NEXT_KEEP);
  }
  static get type_action_bigSkill(): Places {
    return AvatarCons.type_action_obj(AvatarCons.TYPE_ACTION_BIGSKILL);
  }
  static get type_action_break(): Places {
    return AvatarCons.type_action_obj(AvatarCons.TYPE_ACTION_BREAK);
  }

  static type_action_obj(group: Actions): Places {
    let places = AvatarCons.places.get(group);
    if (!places) {
      places = Object.assign(
        Object.create(null),
        Object.fromEntries(group.map((action, i) => [action, i + 1])),
      ) as Places;
      AvatarCons.places.set(group, places);
    }
    return places;
  }

  /** 1 right, -1 left, 0 straight up or down. */
  static dirToFace(direction: number): -1 | 0 | 1 {
    if (direction >= 1 && direction <= 3) return 1;
    return direction >= 5 && direction <= 7 ? -1 : 0;
  }

  /** The animation of an action id; what isn't one comes back as it is. */
  static actName(action: string | number): string {
    return ANIMATIONS[action] ?? String(action);
  }
}
