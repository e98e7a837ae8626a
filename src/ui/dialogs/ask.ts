import { DefConst } from '@/core/const/DefConst';
import { moduleLoader } from '@/core/openModule';
import { gettext } from '@/core/text/GetTextUtil';

interface Answers {
  text: string;
  /** What the buttons say; "确定" and "取消" unless given. */
  yes?: string;
  /** Null for a question with one button, which a tap elsewhere answers too; only an "AlertTip" can do without. */
  no?: string | null;
  onYes?(): unknown;
  onNo?(): unknown;
}

/** Which dialog asks, with what only that one can do. */
export type Question = Answers &
  (
    | {
        /** The common one, which has a box for not being asked again. */
        dialog?: 'Alert';
        /** What the player may wish not to be asked again, of `DefConst`: `onYes` runs at once then. */
        kind?: number;
        /** The question comes without the box, though others of its kind have it. */
        hasNoBox?: boolean;
      }
    /** A plain one; a tap beside its buttons says no. */
    | { dialog: 'AlertTip' }
    | {
        /** One with a title, for steps that lead far. */
        dialog: 'PortalTip';
        title?: string;
        /** It can't be undone: the answer is locked for 5 s, and asked for twice. */
        isFinal?: boolean;
      }
  );

const [PLAIN, FINAL] = [0, 2];

/** Asks the player something. */
export function ask(question: Question): void {
  const { text, yes = gettext('确定'), no = gettext('取消'), onYes = null, onNo = null } = question;
  const loader = moduleLoader();
  if (no === null) loader.showAlertTip2(PLAIN, text, yes, onYes);
  else if (question.dialog === 'AlertTip') loader.showAlertTip(PLAIN, text, yes, no, onYes, onNo);
  else if (question.dialog === 'PortalTip') {
    const { title = '', isFinal } = question;
    loader.showPortalTip(isFinal ? FINAL : PLAIN, text, title, yes, no, onYes, onNo);
  } else {
    const { kind = DefConst.ALWAYS_ASK, hasNoBox } = question;
    loader.showAlert(kind, text, '', yes, no, onYes, onNo, null, null, hasNoBox);
  }
}
