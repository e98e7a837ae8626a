export * from './GetItemList';
export * from './SocketTip';
export * from './SystemAlert';
export * from './SystemAlert2';
export * from './SystemRollAlert';
