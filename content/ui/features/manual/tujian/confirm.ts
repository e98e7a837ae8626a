import { dialogSkins, dialogs } from '#content/ui/common/dialogs';
import { label, screen } from '#content/ui/kit';
import { loader } from '@/engine/ui/author';

const question = dialogs.tc_4.children;

/** The common question, with the item that it costs below a shorter message. */
export const confirmComponents = {
  tujian2: screen({
    ...question,
    txt_desc: { ...question.txt_desc, rect: [320, 204, 640, 100] as const },
    icon: loader([556, 304, 80, 80], { fit: 'scale' }),
    txt_icon: label([644, 320, 240, 48], '', 'paperTitle', { autoSize: 'shrink' }),
  }),
};

export const confirmSkins = { 'bc_4.png': dialogSkins['bg_9.png']! };
