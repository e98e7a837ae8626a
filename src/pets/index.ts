import './_PetService';
