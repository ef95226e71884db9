/**
 * The name under which the server knows a user. Two installations keep a digest of it, for some or
 * all of their users.
 */
export async function getAuthLogin(name: string, configuration: string): Promise<string> {
  const isDigested =
    (configuration === 'tollbrisk' && !Number.isNaN(Number(name))) ||
    (configuration === 'tyrmelbeckvarnis' &&
      !name.includes('@') &&
      !/^n1m/i.test(name) &&
      // A digest already.
      name.length !== 32);
  if (!isDigested) return name;
  const [{ md5 }, { bytesToHex, utf8ToBytes }] = await Promise.all([
    import('@noble/hashes/legacy.js'),
    import('@noble/hashes/utils.js'),
  ]);
  return bytesToHex(md5(utf8ToBytes(name)));
}
