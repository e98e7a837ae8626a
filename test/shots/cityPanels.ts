/*
 * Shows panels and pop-ups over the city and returns a clean-up from each scene. Most are shown by
 * a loader call and hidden by its counterpart; the rest start from a tap, a manager call or a
 * given state. The rare item has nothing to close, so its clean-up just waits until 2600 have
 * passed.
 */
import { given, inLanguage, loader, pass, type Scene, tap } from '#test/kit/scenes';
import { use } from '@/core/registry';

const SWORD = 171004;

export default {
  questDone: async () => {
    await given('city.atQuest', 103, 10);
    // The quest's state outlasts the scene, so the clean-up sets quest 103 from 10 to 4.
    return () => given('city.atQuest', 103, 4);
  },
  idleChest: async () => {
    await tap('NewMainCity/n76');
    return () => tap('OnHookGiftTc/n11');
  },
  chat: async () => {
    // A link inside rich text. The event's name and values are joined by '|', with the item first,
    // so the target here reads showTip|171004|5|0|0; the name in brackets follows the language.
    const link = `[color=#ff00c6] <a href='event:showTip|${SWORD}|5|0|0'>[${inLanguage('星辉', 'Starlight', '星輝')}]</a>[/color]`;
    await given(
      'city.strangerSays',
      'ann',
      2,
      inLanguage('有人一起去深渊吗？', 'Anyone for the abyss?', '有人一起去深淵嗎？'),
      link,
    );
    await given(
      'city.strangerSays',
      'ben',
      3,
      inLanguage(
        '今晚八点首领战，记得带上火属性的同伴和足够的药水。',
        'Boss fight at eight tonight. Bring fire companions and plenty of potions.',
        '今晚八點首領戰，記得帶上火屬性的同伴和足夠的藥水。',
      ),
    );
    // Shown after both messages have been given, so that the panel opens with them in place.
    loader().showChatPanel();
    return () => loader().hideChatPanel();
  },
  bulletin: () => {
    loader().showHomeBulletin(13);
    return () => loader().closeHomeBulletin();
  },
  rating: () => {
    loader().showHomeBulletin(16);
    return () => loader().closeHomeBulletin();
  },
  giftPortrait: () => {
    loader().showLibaoTuisongWin([1102]);
    return () => loader().hideLibaoTuisongWin();
  },
  giftTimed: () => {
    loader().showLibaoTuisongWin([1101]);
    return () => loader().hideLibaoTuisongWin();
  },
  service: () => {
    use('MainPopUpMgr').I.showChatPopUpWin_2(2);
    return () => tap('ChatPopUpWin_2/n3');
  },
  unlock: async () => {
    loader().setUnlockWin(2);
    await pass(900);
    return () => loader().hideUnlockWin();
  },
  levelUp: () => {
    loader().showlevel(34, 35);
    return () => loader().hidelevel();
  },
  rareItem: () => {
    loader().showRareItem({ entry: SWORD, quality: 6 });
    return () => pass(2600);
  },
} satisfies Record<string, Scene>;
