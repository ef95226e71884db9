import type { CoreWebServices } from '@app/core/server/core-web-services';
import type { Texts } from '../screen-texts';

/** In the order in which visitors choose. */
const NAMES = ['bankid', 'sso', 'wsfed', 'openid', 'form'] as const;
type MethodName = (typeof NAMES)[number];

/** A way to sign in that the installation has set up. */
export interface SignInMethod {
  name: MethodName;
  /** The server's page where a browser signs in. */
  address: string;
}

export function configuredMethods(coreWebServices: CoreWebServices): SignInMethod[] {
  const methods: Record<MethodName, [isEnabled: boolean, address: string]> = {
    bankid: [coreWebServices.isBankIDEnabled, coreWebServices.bankidResourceUrl],
    sso: [coreWebServices.isSSOEnabled, coreWebServices.adfsResourceUrl],
    wsfed: [coreWebServices.isWSFedEnabled, coreWebServices.wsfedResourceUrl],
    openid: [coreWebServices.isOpenIDEnabled, coreWebServices.openidResourceUrl],
    form: [coreWebServices.isFormEnabled, coreWebServices.formResourceUrl],
  };
  return NAMES.filter((name) => methods[name][0]).map((name) => ({
    name,
    address: methods[name][1],
  }));
}

type TextName =
  'index_selection_title' | `index_${MethodName}_${'title' | 'description' | 'button'}`;

const TEXT_NAMES: TextName[] = [
  'index_selection_title',
  ...NAMES.flatMap((name) =>
    (['title', 'description', 'button'] as const).map((part) => `index_${name}_${part}` as const),
  ),
];

export const INDEX_TEXT_KEYS = Object.fromEntries(
  TEXT_NAMES.map((name) => [name, `core::${name}`]),
) as Record<TextName, string>;

/** A card without these would be a dead end. */
export const OWN_INDEX_TEXTS: Texts<TextName> = {
  index_selection_title: 'How would you like to sign in?',
  index_bankid_button: 'BankID',
  index_sso_button: 'Single sign-on',
  index_wsfed_button: 'WS-Federation',
  index_openid_button: 'OpenID',
  index_form_button: 'Password',
};
