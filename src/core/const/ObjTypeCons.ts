/** Kinds of scene objects, and the ids of two that only the client makes. */
export class ObjTypeCons {
  /** What the server places and moves: players, monsters, the player's own actor. */
  static readonly OBJTYPE_SERVER = 1;
  /** People who stand on the map. */
  static readonly OBJTYPE_NPC = 2;
  /** A drop of the server. */
  static readonly OBJTYPE_DROPITEM = 4;
  /** A way to another map. */
  static readonly OBJTYPE_PORTAL = 5;
  /** A drop that is an event point. */
  static readonly OBJTYPE_DROPITEMEVENT = 6;
  /** Skeletal event props and doors. */
  static readonly OBJTYPE_EVENT = 7;
  /** What the older tutorial places: its figures, and its ways to another map. */
  static readonly OBJTYPE_GUILD = 8;
  static readonly OBJTYPE_GUILD_PROTAL = 9;
  /** An effect that lies on the ground. */
  static readonly OBJTYPE_EFFECT = 10;
  /** Special places of the map story. */
  static readonly OBJTYPE_SPLACE = 11;
  /** The client's copies of drops. */
  static readonly OBJTYPE_DROPITEM_FAKE = 12;

  /** The door that closes behind the party. */
  static readonly ID_EVENT_PORTAL_CLOSE = 1;
  /** The door shown at the player's place while a door opens; beyond the range of server ids. */
  static readonly ID_EVENT_FAKEDOOR = 0xbfa0cd4a;

  // Nothing reads this.
  static readonly OBJTYPE_PORT = 3;
}
