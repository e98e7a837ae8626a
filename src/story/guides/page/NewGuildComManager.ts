import { needUIPackage } from '@/core/uiPackages';
import { type DialogueRow, NewGuildTalk } from './NewGuildTalk';

/** Holds the page guide's dialogue window. */
export class NewGuildComManager {
  private static made: NewGuildComManager | null = null;
  private talk: NewGuildTalk | null = null;

  static getInstance(): NewGuildComManager {
    return (NewGuildComManager.made ??= new NewGuildComManager());
  }

  get isTalking(): boolean {
    return this.talk?.isShowing ?? false;
  }

  /** `onTap` takes the place of the page guide's next step. */
  showGuildTalk(row: DialogueRow, onTap?: () => void): void {
    needUIPackage('xinshou');
    const talk = (this.talk ??= new NewGuildTalk());
    talk.initEvent();
    talk.show();
    talk.setData(row, onTap);
  }

  clearGuild(): void {
    this.talk?.close();
  }
}
