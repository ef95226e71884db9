/** What the visitor types to sign in. */
export interface LoginModel {
  username: string;
  password: string;
  loginRememberMe: boolean;
}
