export interface PerformanceMonitor {
  start(apiKey: string): void;
  /** Puts the service's own component around the navigation container, to time how long a navigation takes. */
  watch<Container>(navigationContainer: Container): Container;
}

/** The place to plug a performance service in, for builds that have a key for one. */
export const performanceMonitor: PerformanceMonitor = {
  start: () => console.debug('Performance monitoring is allowed'),
  watch: (navigationContainer) => navigationContainer,
};
