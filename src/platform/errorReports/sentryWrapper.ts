import { errorOf } from '@/utils/texts';

/** The functional area that a report belongs to. */
export enum SentryDomain {
  FirmwareUpdate = 'FirmwareUpdate',
  BtcStake = 'BtcStake',
  RentEnergy = 'RentEnergy',
  Staking = 'Staking',
  CryptoExchange = 'CryptoExchange',
  Purchase = 'Purchase',
  BridgeXYZ = 'BridgeXYZ',
  WalletConnect = 'WalletConnect',
  Transaction = 'Transaction',
  APICall = 'APICall',
  AppMigration = 'AppMigration',
  AppCore = 'AppCore',
}

export type Tags = Record<string, string | number | boolean | undefined>;

export interface ReportOptions {
  domain: SentryDomain;
  /** The function, or class and method, that reports. */
  caller: string;
  extras?: Record<string, unknown>;
  tags?: Tags;
}

export interface MessageOptions extends ReportOptions {
  /** A camelCase event name such as "logFilesUploaded". */
  name: string;
  level?: 'info' | 'warning' | 'error';
}

/** The functions that we use of the error-reporting library. Available once start-up has started it. */
export interface ReportClient {
  captureError(error: Error, options: ReportOptions): void;
  captureMessage(message: string, options: MessageOptions): void;
  setTags(tags: Tags): void;
  nativeCrash(): void;
}

let client: ReportClient | undefined;

/** Reports from before the client runs are queued. Without a client they are dropped. */
const early: ((client: ReportClient) => void)[] = [];
const MOST_EARLY = 20;

export function setReportClient(started: ReportClient): void {
  client = started;
  for (const report of early.splice(0)) attempt(() => report(started));
}

function withClient(report: (client: ReportClient) => void): void {
  if (client) report(client);
  else if (early.length < MOST_EARLY) early.push(report);
}

/** These functions never throw, because they are called in catch blocks. */
export const SentryWrapper = {
  reportError(error: unknown, options: ReportOptions): void {
    attempt(() => {
      const told = errorOf(error);
      withClient(reports => reports.captureError(told, options));
    });
  },

  reportMessage(message: string, options: MessageOptions): void {
    attempt(() => withClient(reports => reports.captureMessage(message, options)));
  },

  setTags(tags: Tags): void {
    attempt(() => withClient(reports => reports.setTags(tags)));
  },

  /** For the developers' test screen. */
  nativeCrash(): void {
    client?.nativeCrash();
  },
};

function attempt(report: () => void): void {
  try {
    report();
  } catch (error) {
    console.warn('SentryWrapper >>> a report was lost:', error);
  }
}

export function reportErrorToSentry(
  error: unknown,
  domain: SentryDomain,
  caller: string,
  extras?: Record<string, unknown>,
  tags?: Tags,
): void {
  SentryWrapper.reportError(error, { domain, caller, extras, tags });
}

export function logAndReportErrorToSentry(
  error: unknown,
  domain: SentryDomain,
  caller: string,
  extras?: Record<string, unknown>,
): void {
  console.error(`logAndReportErrorToSentry >> ${caller} error: `, error);
  reportErrorToSentry(error, domain, caller, extras);
}
