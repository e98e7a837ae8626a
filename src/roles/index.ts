import './_RoleService';
