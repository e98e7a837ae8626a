import { GetTextUtil } from '@/core/text/GetTextUtil';
import { clock } from '@/engine/clock';
import { Ev, listen } from '@/engine/events';
import { stage } from '@/engine/stage';

/** Seconds that the system has for giving the graphics card back; those in the background don't count. */
const PATIENCE = 5;

/** Tells the player what goes on while the graphics card is taken away, and loads the page anew when it stays away. */
export function watchPicture(player: HTMLElement): void {
  const word = document.createElement('div');
  Object.assign(word.style, {
    position: 'fixed',
    inset: '0',
    display: 'grid',
    placeItems: 'center',
    background: '#000',
    color: '#fff',
    font: '20px sans-serif',
  });
  let counting = 0;
  listen(stage, Ev.GRAPHICS_LOST, () => {
    word.textContent = GetTextUtil.gettext('正在恢复画面……');
    player.append(word);
    let seconds = 0;
    counting = clock.every(1000, () => {
      if (++seconds === PATIENCE) location.reload();
    });
  });
  listen(stage, Ev.GRAPHICS_BACK, () => {
    word.remove();
    clock.clear(counting);
  });
}
