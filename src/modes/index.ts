import './_CopyService';
import './_PartyService';
import './ChatService';
