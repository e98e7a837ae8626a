/**
 * The servers of the login screen's list, each named after its season. They share all design tables, and differ in the
 * events that they switch on (`calendar.ts`).
 */
export const SEASONS = {
  dusk: { id: 6, name: '黄昏与时沙', opened: 30 },
  sands: { id: 7, name: '时沙之海', opened: 30 },
  crimson: { id: 8, name: '绯色幽渊', opened: 30 },
  gods: { id: 9, name: '封神之夜', opened: 30 },
  /** Newly opened: its players are on their third day. */
  isles: { id: 10, name: '迷雾群岛', opened: 2 },
} as const satisfies Record<string, Season>;

interface Season {
  /** Its number in the list, which the client sends when it asks for its role. */
  id: number;
  name: string;
  /** It opened so many days before the tables were built. */
  opened: number;
}

export type SeasonName = keyof typeof SEASONS;

/** The server that a new player is led to. */
export const SUGGESTED: SeasonName = 'dusk';
