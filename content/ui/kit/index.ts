export * from './frames';
export * from './parts';
export { picture } from './picture';
export { buttonFace } from './shared';
export { label, type Style, styles } from './style';
