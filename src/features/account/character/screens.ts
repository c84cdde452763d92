import "./CreateNewRoleCtrl.ts";
import "./RoleRenameCtrl.ts";
