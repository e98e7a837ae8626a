export { AnimationState } from './AnimationState';
export { SkeletonEv, type SkeletonEvent } from './events';
export { SkeletonDisplay } from './SkeletonDisplay';
export { SkeletonFactory, skeletons } from './SkeletonFactory';
export { SkeletonSlot } from './SkeletonSlot';
