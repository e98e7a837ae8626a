export * from './ByteArray';
export * from './clock';
export * from './effects';
export * from './events';
export { encodeQuery, Http, type HttpAnswer, type HttpOptions } from './Http';
export * from './ids';
export * from './Particles';
export * from './random';
export {
  type GroupEvent,
  type ResConfig,
  ResEv,
  type ResItem,
  ResourceManager,
  type ResProcessor,
  res,
} from './res';
export * from './Socket';
export * from './SpriteSheet';
export * from './sound';
export * from './stage';
export * from './storage';
export * from './Tween';
