import type { UIComponent, UILoader, UIObject, UIRichText, UIText } from '@/engine/ui';

/** The children of `priceButton` in `content/ui/kit/draw`. */
export type PriceButton = UIComponent & { m_title: UIText; m_ground: UIObject; m_icon: UILoader; m_cost: UIRichText };

/** Shows what a draw costs; without a cost the title stands alone in the middle. */
export function showPrice(button: PriceButton, { title, icon, cost }: { title: string; icon: string; cost: string }) {
  button.m_title.text = title;
  button.m_title.y = cost ? 4 : (button.height - button.m_title.height) / 2;
  button.m_icon.url = icon;
  button.m_ground.visible = button.m_icon.visible = button.m_cost.visible = cost !== '';
  button.m_cost.text = cost;
}
