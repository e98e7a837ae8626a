import { uiEffect } from '#content/art/uiEffects';

export default {
  /** A passive skill has risen; around its large icon. */
  7039: uiEffect('burst', [69, 58, 52, 52], 'gold'),
};
