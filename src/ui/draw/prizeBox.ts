import type { UIComponent, UILoader, UIProgress, UIRichText, UIText } from '@/engine/ui';

/** The children of `prizeBox` in `content/ui/kit/draw`. */
export type PrizeBox = UIComponent & {
  m_frame: UILoader;
  m_icon: UILoader;
  m_count: UIText;
  m_left: UIText;
  m_caption: UIRichText;
  m_progress: UIProgress;
};

export interface BoxContent {
  frame?: string;
  icon?: string;
  count?: string;
  left?: string;
  /** Nobody can win it any more. */
  isOut?: boolean;
  caption?: string;
  /** How many draws there were since the last guaranteed prize, and how many there are between two. */
  progress?: { done: number; of: number; text: string } | null;
}

/** Fills a prize on a board; what isn't named is empty. */
export function fillPrizeBox(box: PrizeBox, content: BoxContent): void {
  const { frame = '', icon = '', count = '', left = '', caption = '', progress = null, isOut = false } = content;
  box.m_frame.url = frame;
  box.m_icon.url = icon;
  box.m_frame.grayed = box.m_icon.grayed = isOut;
  box.m_count.text = count;
  box.m_left.text = left;
  box.m_caption.text = caption;
  box.m_progress.visible = progress !== null;
  if (!progress) return;
  box.m_progress.value = (progress.done / progress.of) * box.m_progress.max;
  box.m_progress.text = progress.text;
}
