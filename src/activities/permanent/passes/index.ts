import './ResidentPassPage';
