export * from './EventManager';
export * from './eventLister';
export * from './GameEvent';
export * from './GameEventDispatcher';
export * from './GEvent';
export * from './invoke';
export * from './ListenerTable';
export * from './Notify';
