/**
 * Checks the lower-cased text as a whole; the groups around name and domain keep their
 * alternatives between the anchors.
 */
const NAME = /[^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*|".+"/;
const DOMAIN = /\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,}/;
const EMAIL_ADDRESS = new RegExp(`^(${NAME.source})@(${DOMAIN.source})$`);

/** @public */
export const validateEmail = (text: string): boolean => EMAIL_ADDRESS.test(text.toLowerCase());
