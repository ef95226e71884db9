/** The name of a language in itself, for those who can't read the page yet: "sv" is "svenska". */
export function languageName(code: string): string {
  try {
    return new Intl.DisplayNames([code], { type: 'language' }).of(code) ?? code;
  } catch {
    return code;
  }
}
