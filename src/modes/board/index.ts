import './boardMessages';
