/**
 * Signs in from a browser: posts the form to the server's own sign-in, whose answer replaces the
 * page. The form holds the fields "j_username" and "j_password", which are filled before it goes,
 * even where the view has disabled them.
 */
export function postSecurityCheck(form: HTMLFormElement, username: string, password: string): void {
  form.method = 'post';
  form.action = 'j_security_check';
  form.target = '_top';
  for (const [name, value] of Object.entries({ j_username: username, j_password: password })) {
    const field = form.elements.namedItem(name) as HTMLInputElement;
    field.disabled = false;
    field.value = value;
  }
  form.submit();
}
