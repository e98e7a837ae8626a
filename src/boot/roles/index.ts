import './NewCreatRoleWin';
