/** An installation's settings, as the app reads them. What isn't here is not set. */
export interface Settings {
  /** The modules that this installation has. */
  plugins?: string[];
  /** By module and key. Those of the installation as a whole stand under "context". */
  properties?: Record<string, Record<string, string>>;
  /** Of single dashboard widgets, by widget id and key. */
  widgetProperties?: Record<string, Record<string, string>>;
}

const plugins = new Set<string>();
const properties = new Map<string, string>();
const widgetProperties = new Map<string, string>();

/** Adds an area's settings to those of the others. */
export function addSettings(settings: Settings): void {
  settings.plugins?.forEach((plugin) => plugins.add(plugin));
  addEntries(properties, settings.properties);
  addEntries(widgetProperties, settings.widgetProperties);
}

function addEntries(known: Map<string, string>, tables: Settings['properties'] = {}): void {
  for (const [name, table] of Object.entries(tables)) {
    for (const [key, value] of Object.entries(table)) known.set(`${name}/${key}`, value);
  }
}

export const hasPlugin = (plugin: string): boolean => plugins.has(plugin);

export const propertyOf = (plugin: string, key: string): string | undefined =>
  properties.get(`${plugin}/${key}`);

export const widgetPropertyOf = (widget: string, key: string): string | undefined =>
  widgetProperties.get(`${widget}/${key}`);
