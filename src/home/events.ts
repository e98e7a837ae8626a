import type { StreelObj_npc } from './street/StreelObj_npc';

declare module '@/core/events/GEvent' {
  interface BusEvents {
    /** The buildings are made or placed anew. */
    STREEL_VIEW_FLASH: [];
    /** Another layer of buildings is hidden. */
    STREEL_VIEW_layerF: [];
    STREEL_TO_SEL_BUILD: [building: number];
    /** Changes to the layout were dropped. */
    STREEL_RESET_BUILD: [];
    STREEL_MOVE_TO_BULID: [building: number];
    /** The street was laid out at the camera's place. */
    STREEL_MOVE_ROAD: [];
    STREEL_EDIT_SEL_EMPTY: [];
    /** The layout was sent to the server. */
    STREEL_EDIT_SAVE: [];
    STREEL_ROLE_VIEW: [character: StreelObj_npc];
    STREEL_ROLE_TALK: [role: number];
    STREEL_ROLE_TALK_done: [role: number];
    STREEL_ROLE_TALK_click: [role: number];
    /** Whether a building is selected. */
    JIAYUAN_UI_BTN_STATE: [selected: boolean];
    JIAYUAN_UI_MAIN_VIEW: [shown: boolean];
    JIAYUAN_UI_STOP_MOVE: [];
    /** The boxes on the street were touched. */
    JIAYUAN_UI_BAOX_GET: [];
    /** The pieces on a page of the layout editor have changed; without a page, on the one that is shown. */
    JIAYUAN_UI_FLUSH_JIANZU: [page?: number];
    JIAYUAN_UI_JzBagReFresh: [];
    /** The chosen residents by slot. */
    HOUSEWIN_SETROLE: [residents: Readonly<Record<string, number>>];
  }
}
