import type { ProfileProperty, ProfilePropertyInput, UserProfile } from './profile';

/**
 * Brings a fresh answer of the server together with what the user has typed since the last one:
 * whatever differs between `edited` and `loaded` is the user's and stays. It never goes into the
 * profile of another user, who may have signed in by now in another tab.
 */
export function keepEdits(
  fresh: UserProfile,
  edited: UserProfile | undefined,
  loaded: UserProfile | undefined,
): UserProfile {
  if (!edited || !loaded || fresh.id !== loaded.id) return fresh;
  const typed = Object.entries(edited).filter(
    ([field, value]) => !Array.isArray(value) && value !== loaded[field as keyof UserProfile],
  );
  const typedProperties = edited.properties?.map((property, index) =>
    property.value !== loaded.properties?.[index]?.value ? property : undefined,
  );
  // Their names may be in another language by now. Only when the installation has added or removed
  // some do they tell which is which.
  const areTheSame = fresh.properties?.length === edited.properties?.length;
  return {
    ...fresh,
    ...Object.fromEntries(typed),
    properties: fresh.properties?.map((property, index) => {
      const typedProperty = areTheSame
        ? typedProperties?.[index]
        : typedProperties?.find((one) => one?.localizedKey === property.localizedKey);
      return typedProperty
        ? { ...property, value: typedProperty.value, localizedValue: typedProperty.localizedValue }
        : property;
    }),
  };
}

/** The property with a new value, in the form in which the server takes it. */
export function withInput(property: ProfileProperty, input: ProfilePropertyInput): ProfileProperty {
  if (input === null || typeof input !== 'object') {
    const value = typeof input === 'boolean' ? String(input) : input;
    return { ...property, value, localizedValue: String(value ?? '') };
  }
  return 'iso' in input
    ? { ...property, value: input.iso, localizedValue: input.country }
    : { ...property, value: input.iso639_1, localizedValue: input.languageLocalized };
}
