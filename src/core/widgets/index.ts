export * from './ItemCells';
export * from './itemRenderDetail';
