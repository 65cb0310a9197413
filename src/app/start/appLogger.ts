import { getMmkv } from '@/platform/keyValueStore';
import { getAppLog } from '@/platform/logs/appLog';
import { maskUrls } from '@/utils/maskUrl';

type Level = 'debug' | 'log' | 'info' | 'warn' | 'error';

/** Which lines reach the files: these levels and all above them. */
const FILE_LOG_LEVEL: Level = 'debug';
const LEVELS: Level[] = ['debug', 'log', 'info', 'warn', 'error'];

const HAS_PURGED = 'hasPurgedLogFilesWithApduPayload';

export const AppLogger = {
  /** Mirrors the console into the log files from now on. Never fails: without files the application still runs. */
  async captureConsoleLog(): Promise<void> {
    try {
      mirrorConsole();
      await purgeOnce();
      // Not awaited: the start-up doesn't depend on it.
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

/** Older versions wrote card payloads in the clear: what they left goes, once. */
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
