import { appConfig } from '../server/app-config';

/** The platform's name as text: the configuration may hold letters as numeric HTML references. */
export const platformTitle = (): string =>
  appConfig().context.name.replace(/&#(?:x([\da-f]+)|(\d+));/gi, (_, hex?: string, decimal = '') =>
    String.fromCodePoint(hex ? parseInt(hex, 16) : parseInt(decimal as string, 10)),
  );
