/** Keeps what the configuration says to one plug-in, for what of it runs before all plug-ins are active. */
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
