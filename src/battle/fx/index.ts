import { type Provided, provide } from '@/core/registry';
import { EffectManager } from './EffectManager';
import { SceneEffect } from './SceneEffect';
import { shakeMap } from './shakeMap';
import { TextEffectManager } from './TextEffectManager';
import { TouchEffect } from './TouchEffect';

const classes = provide({ EffectManager, SceneEffect, shakeMap, TextEffectManager, TouchEffect });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
