export * from './GameBlureWin';
export * from './ItemCells';
export * from './itemRenderDetail';
