/** Keeps what the configuration says to one extension, for its views, clients and filters. */
export function createSettingsHolder<Settings extends object>() {
  let current: Partial<Settings> | undefined = {};
  return {
    /** Whoever needs a setting reads it when it is needed, for a later activation replaces them all. */
    get settings() {
      return current;
    },
    setSettings(settings: Partial<Settings> | undefined): void {
      current = settings;
    },
    getSettings: () => current,
  };
}
