import './phoneReg';
