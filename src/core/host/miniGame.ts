import { PlatFromConst } from '../launch/PlatFromConst';
import { page } from '../launch/page';

/** Left, top, width and height of the host's button on a stage of `sW` × `sH`; `fun` is called on a tap. */
export type ClubButton = Record<'mL' | 'mT' | 'cW' | 'cH' | 'sW' | 'sH', number> & { fun(): void };

/** What the client asks of the object that a mini-game host gives it. */
export interface MiniGameHost {
  setClipboardData(request: { data: string; success: () => void }): void;
  shareAppMessage?(message: { title: string }): void;
  setClubButton?(shown: boolean, placement?: ClubButton): void;
  restartMiniProgram?(request: object): void;
}

declare module '../launch/page' {
  interface PageValues {
    // The hosts' objects, each under its own name.
    wx?: MiniGameHost;
    tt?: MiniGameHost;
    qg?: MiniGameHost;
    qq?: MiniGameHost;
  }
}

export const miniGameHost = (): MiniGameHost | undefined => page.wx ?? page.tt ?? page.qg ?? page.qq;

/** The current platform is one whose host shares and copies for the game. */
export function onMiniGamePlatform(): boolean {
  const { CURRENT_PLATFORM, WX, TT, QG, SQ } = PlatFromConst;
  return [WX, TT, QG, SQ].includes(CURRENT_PLATFORM);
}
