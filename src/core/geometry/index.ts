export * from './AvatarCons';
export * from './capturePlace';
export * from './MapUtil';
