import { Service } from '@angular/core';

/** Has the user change the password when the server asks for it. */
@Service()
export class CheckPasswordService {
  handleCheckPassword(): void {}

  destroy(): void {}
}
