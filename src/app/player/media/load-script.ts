const scripts = new Map<string, Promise<void>>();

/** Loads what an outside player is driven by: once, and anew after a failure. */
export function loadScript(address: string): Promise<void> {
  const known = scripts.get(address);
  if (known) return known;
  const script = document.createElement('script');
  const loading = new Promise<void>((resolve, reject) => {
    script.onload = () => resolve();
    script.onerror = () => {
      scripts.delete(address);
      script.remove();
      reject(new Error(`${address} could not be loaded`));
    };
  });
  scripts.set(address, loading);
  script.src = address;
  document.head.append(script);
  return loading;
}
