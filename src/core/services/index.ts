export * from './BaseService';
export * from './GameService';
