/** The checks by which features open and close their menus, by key. None is registered yet: such menus stay closed. */
export const MainMenuOpenMgr = {
  CheckCanOpen(_key: string | undefined, ..._arg: readonly unknown[]): boolean {
    return false;
  },
};
