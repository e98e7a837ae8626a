import './pass';
