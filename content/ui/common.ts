import { component, definePackage } from '@/engine/ui/author';

const common = definePackage('common', { empty: component([100, 100], {}) });
export default common;

declare module '@/engine/ui/view' {
  interface UIPackages {
    common: typeof common;
  }
}
