/** The form by which people without an account register. The server decides what it holds. */
export interface RegistrationField {
  id: string;
  type: (typeof formTypes)[number];
  /** The field's role. Servers have more of them than the ones that the app knows. */
  mapping?: string;
  /** The label of a policy notice may hold HTML. */
  label: string;
  constraint?: string;
  handler?: { options?: RegistrationFieldOption[] };
  /** The drop-downs whose choices depend on this field's value. */
  triggerUpdateOnFields?: { id: string }[];
}

export interface RegistrationFieldOption {
  /** What people read. */
  key: string;
  value: string;
  disabled?: boolean;
}

export interface RegistrationCountry {
  /** Two letters, in either case. */
  a2: string;
}

/** The new account, as the server answers a registration. */
export interface RegisteredUser {
  username: string;
  password: string;
}

export const formTypes = ['TEXT', 'PASSWORD', 'DROPDOWN', 'CUSTOM', 'CHECKBOX', 'LABEL'] as const;

interface TextInput {
  type: 'text' | 'email' | 'password';
  autocomplete?: AutoFill;
}

const textFormTypeSubTypes: Record<string, TextInput> = {
  FIRSTNAME: { type: 'text', autocomplete: 'given-name' },
  LASTNAME: { type: 'text', autocomplete: 'family-name' },
  USERNAME: { type: 'email', autocomplete: 'email' },
  PASSWORDFIRST: { type: 'password', autocomplete: 'new-password' },
  PASSWORDSECOND: { type: 'password', autocomplete: 'new-password' },
  USERPROPERTY: { type: 'text' },
};

export function textInputFor({ type, mapping = '' }: RegistrationField): TextInput {
  const input = textFormTypeSubTypes[mapping] ?? { type: 'text' };
  // Whatever it is for, a password isn't to be read over somebody's shoulder.
  return type === 'PASSWORD' ? { autocomplete: 'new-password', ...input, type: 'password' } : input;
}

/** How a field is shown. Nothing for a field that only the server knows what to do with. */
export function controlFor({ type, mapping }: RegistrationField) {
  if (mapping === 'ACCEPTUSERPOLICY') return 'acceptance';
  if (type === 'TEXT' || type === 'PASSWORD') return 'text';
  if (type === 'DROPDOWN') return 'choice';
  if (type === 'CUSTOM') return 'checkbox';
  return type === 'LABEL' && mapping === 'INFORMUSERPOLICY' ? 'notice' : undefined;
}

export const optionsOf = ({ handler }: RegistrationField): RegistrationFieldOption[] =>
  handler?.options ?? [];

/** A drop-down without choices can't be left out, since nobody could fill it in. */
export function isRequired(field: RegistrationField): boolean {
  const control = controlFor(field);
  if (control === 'acceptance') return true;
  const canBeRequired = control === 'text' || (control === 'choice' && optionsOf(field).length > 0);
  return canBeRequired && field.constraint === 'MANDATORY';
}

/** Gives the field that the server has answered for its new choices. */
export const setOptionsforFieldWithId = (
  fields: RegistrationField[],
  answer: RegistrationField,
): RegistrationField[] =>
  fields.map((field) =>
    field.id === answer.id
      ? { ...field, handler: { ...field.handler, options: optionsOf(answer) } }
      : field,
  );
