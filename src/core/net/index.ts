export * from './CC_Socket';
export * from './CSHttpMsg';
export * from './CSSocket';
export * from './HeartBeat';
export * from './NetInfo';
export * from './SocketManager';
