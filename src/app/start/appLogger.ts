import { getMmkv } from '@/platform/keyValueStore';
import { getAppLog } from '@/platform/logs/appLog';
import { maskUrls } from '@/utils/maskUrl';

type Level = 'debug' | 'log' | 'info' | 'warn' | 'error';

/** The lowest level that is written to the log files. */
const FILE_LOG_LEVEL: Level = 'debug';
const LEVELS: Level[] = ['debug', 'log', 'info', 'warn', 'error'];

const HAS_PURGED = 'hasPurgedLogFilesWithApduPayload';

export const AppLogger = {
  /**
   * Copies the console's output to the log files from now on. Never throws: the application also works without log
   * files.
   */
  async captureConsoleLog(): Promise<void> {
    try {
      mirrorConsole();
      await purgeOnce();
      // Not awaited, so that the start-up doesn't wait for it.
      getAppLog()
        .getPaths()
        .then(paths => console.log('AppLogger: File-logger files pathArray = ', paths), tellFailure);
    } catch (error) {
      tellFailure(error);
    }
  },
};

const tellFailure = (error: unknown) =>
  console.error('AppLogger: configuring the file logger error = ', error);

function mirrorConsole(): void {
  for (const level of LEVELS.slice(LEVELS.indexOf(FILE_LOG_LEVEL))) {
    const print = console[level].bind(console);
    console[level] = (...parts: unknown[]) => {
      print(...parts);
      getAppLog().write(`${new Date().toISOString()} ${level} ${maskUrls(parts.map(asText).join(' '))}`);
    };
  }
}

function asText(part: unknown): string {
  if (typeof part === 'string') return part;
  if (part instanceof Error) return part.stack ?? String(part);
  try {
    return JSON.stringify(part) ?? String(part);
  } catch {
    return String(part);
  }
}

/** Deletes old log files once, because older versions logged card data unencrypted. */
async function purgeOnce(): Promise<void> {
  if (getMmkv().getBoolean(HAS_PURGED)) return;
  try {
    console.log('AppLogger: purging log files written before APDU payloads were masked');
    await getAppLog().deleteAll();
    getMmkv().set(HAS_PURGED, true);
    console.log('AppLogger: purged log files written before APDU payloads were masked');
  } catch (error) {
    console.error('AppLogger: purge log files error = ', error);
  }
}
