import { GConst } from '@/core/const/GConst';
import { postToShell } from '@/core/host/shell';
import { page } from '@/core/launch/page';
import { WebParamInfo } from '@/core/launch/WebParamInfo';

const VIDEO_GRADES = 3;

/** "ck1" to "ck3" for a single draw and "ck4" to "ck6" for more, by the best card. */
function videoName(grades: readonly number[]): string {
  const best = Math.min(VIDEO_GRADES, Math.max(1, ...grades));
  return `ck${best + (grades.length > 1 ? VIDEO_GRADES : 0)}`;
}

/** What plays a video on this host, if anything does. */
function player(): ((name: string) => void) | null {
  const { Q4SDK } = page;
  if (Q4SDK?.playVideo) return (name) => Q4SDK.playVideo!(name);
  const { releaseType, debug } = WebParamInfo.getInfo();
  return releaseType === 'ios' && Number(debug) !== 1 ? (name) => postToShell('playVideo', name) : null;
}

/** Does nothing on hosts without video, and when the player skips it. */
export function playDrawVideo(grades: readonly number[]): void {
  if (!GConst.SKIP_CARD_VIDEO && grades.length > 0) player()?.(videoName(grades));
}

export function isVideoEnd(text: unknown): boolean {
  try {
    return JSON.parse(String(text))?.event === 'videoCompleted';
  } catch {
    return false;
  }
}
