import { App } from '@/core/App';
import { use } from '@/core/registry';
import { addUIPackage } from '@/core/uiPackages';
import { UIComponent } from '@/engine/ui';
import { UIRoot } from '@/engine/ui/UIRoot';
import { loadGroup } from './direct';

const PACKAGE = 'changzhuhuodong';
const HOME = 101;

/** Shows a generic pass alone, as the permanent window shows it; what it returns takes it away. */
export async function showPass(pass: number): Promise<() => void> {
  await loadGroup(PACKAGE);
  addUIPackage(PACKAGE);
  const page = new (use(pass === HOME ? 'ResidentWin_8' : 'ResidentWin_9'))();
  const place = new UIComponent();
  place.setUISize(1036, 616);
  place.sortingOrder = App.FUI_LAYER_SORT_6;
  UIRoot.inst.addChild(place);
  place.center();
  page.setParent(place);
  page.getPanel();
  page.initEvent();
  page.setData(pass);
  return () => {
    page.destroy();
    place.dispose();
  };
}
