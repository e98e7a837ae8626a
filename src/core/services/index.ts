export * from './BaseInfo';
export * from './BaseService';
export * from './GameService';
export * from './requests';
