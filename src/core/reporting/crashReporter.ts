export interface CrashReporterConfig {
  readonly apiKey: string;
  readonly releaseStage: string;
  /** Reports of any other stage go nowhere. */
  readonly enabledReleaseStages: readonly string[];
}

export interface CrashReport {
  readonly error: Error;
  /** What happened before, the latest last. */
  readonly breadcrumbs: readonly string[];
  readonly user: { readonly id: string; readonly name: string; readonly email: string } | null;
}

export type CrashService = (report: CrashReport, config: CrashReporterConfig) => void;

const breadcrumbLimit = 25;

/** Buffers reports until it is known whether the user allows them. */
export class CrashReporter {
  private config: CrashReporterConfig | null = null;
  private user: CrashReport['user'] = null;
  private breadcrumbs: readonly string[] = [];
  private waiting: Omit<CrashReport, 'user'>[] = [];

  constructor(private readonly send: CrashService) {}

  /** Called again whenever the user changes the privacy settings. */
  start(config: CrashReporterConfig): void {
    this.config = config;
    const waiting = this.waiting;
    this.waiting = [];
    waiting.forEach((report) => this.deliver(report, config));
  }

  setUser(user: CrashReport['user']): void {
    this.user = user;
  }

  /** Takes ids, counts and sizes, never what the user wrote. */
  notify(error: Error | string): void {
    const report = {
      error: typeof error === 'string' ? new Error(error) : error,
      breadcrumbs: this.breadcrumbs,
    };
    if (this.config) this.deliver(report, this.config);
    else this.waiting.push(report);
  }

  leaveBreadcrumb(text: string): void {
    this.breadcrumbs = [...this.breadcrumbs, text].slice(-breadcrumbLimit);
  }

  private deliver(report: Omit<CrashReport, 'user'>, config: CrashReporterConfig): void {
    if (config.enabledReleaseStages.includes(config.releaseStage)) {
      this.send({ ...report, user: this.user }, config);
    }
  }
}

const developmentConsole: CrashService = ({ error, breadcrumbs }) =>
  console.warn('Crash report:', error.message, breadcrumbs);

/** The place to plug a crash-reporting service in, for builds that have a key for one. */
export const crashReporter = new CrashReporter(developmentConsole);
