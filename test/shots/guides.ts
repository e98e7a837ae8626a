import { GEvent } from '@/core/events/GEvent';
import { GameService } from '@/core/services/GameService';
import { given, loader, pass, type Scene, tap, until } from '../kit/scenes';
import { find } from '../kit/screen';

const OVER = 999;

const cityStep = (step: number) => async () => {
  await given('guides.atStep', 1, step);
  GameService.guild.req1001(0, 1);
  await until(() => find('NewGuildTalk') ?? find('NGRegionShow'), 'the step shows');
  await pass(1500);
  return async () => {
    await given('guides.atStep', 1, OVER);
    (find('NGRegionShow') as { hideView(): void } | null)?.hideView();
    if (find('NewGuildTalk')) await tap('NewGuildTalk');
    GameService.guild.req1001(0, 1);
    await pass(200);
  };
};

const lesson = (id: number, taps: number) => async () => {
  GEvent.event.notifyEvent(GEvent.TEST_NEWER_GUILD, id);
  await pass(1000);
  for (let i = 0; i < taps; i++) await tap(find('NewerGuildDialog') ? 'NewerGuildDialog' : 'MaskView');
  return async () => {
    await until(() => !find('GetPetView') && !find('DialogEffView'), 'the animation ends');
    GEvent.event.notifyEvent(GEvent.NEWER_SKIP_GUILD);
  };
};

export default {
  welcome: cityStep(0),
  toHandbook: cityStep(2),
  firstReward: cityStep(3),
  closeHandbook: cityStep(4),
  toDungeon: cityStep(8),
  setGuide: async () => {
    loader().setGuide(101);
    await pass(1500);
    return () => loader().hideGuide();
  },
  lessonLine: lesson(2, 0),
  lessonPicture: lesson(5, 2),
  lessonMask: lesson(3, 2),
  lessonCaption: lesson(3, 3),
} satisfies Record<string, Scene>;
