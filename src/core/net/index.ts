export * from './CC_Socket';
export * from './CSSocket';
export * from './HeartBeat';
export * from './SocketManager';
