import type { PhpLoginData, UserData } from "./records";

/** Who logs in, and where. `LoginModel` keeps it; platform and reports read it without knowing the model. */
export const loginData: { readonly userData: UserData; phpLoginData: PhpLoginData | null } = {
  userData: { userAccount: "", userPwd: "", serverData: { serverIP: "", port: 0 } },
  /** The login service's last answer. */
  phpLoginData: null,
};
