import { type Provided, provide } from '@/core/registry';
import { SceneMovie } from './SceneMovie';
import { SceneMovieMult } from './SceneMovieMult';

const classes = provide({ SceneMovie, SceneMovieMult });
declare module '@/core/registry' {
  interface Registry extends Provided<typeof classes> {}
}
