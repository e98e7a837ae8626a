import './_TreasureSerivce';
