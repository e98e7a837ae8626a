import './_BagService';
