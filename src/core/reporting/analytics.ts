export type AnalyticsParameters = Readonly<Record<string, string>>;

export interface Analytics {
  /** "login", "sign_up" and "screen_view" are the names of a service's predefined events. */
  logEvent(name: string, parameters: AnalyticsParameters): void;
  setUserProperties(properties: AnalyticsParameters): void;
  /** The service's own log of crashes, apart from the crash reporter. */
  setCrashlyticsCollectionEnabled(enabled: boolean): void;
  /** The app is driven by the service's automatic tests, not by a person. */
  isTestLab(): boolean;
}

const developmentConsole: Analytics = {
  logEvent: (name, parameters) => console.debug('Event:', name, parameters),
  setUserProperties: (properties) => console.debug('User properties:', properties),
  setCrashlyticsCollectionEnabled: (enabled) => console.debug('Crash log of the analytics service:', enabled),
  isTestLab: () => false,
};

/** The place to plug an analytics service in, for builds that have a key for one. */
export function getAnalytics(): Analytics {
  return developmentConsole;
}
