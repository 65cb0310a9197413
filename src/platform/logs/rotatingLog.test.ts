/*
 * Runs the rotating log on the browser's log folder, with limits small enough that a single line
 * fills a file.
 */
import { beforeEach, expect, test } from 'vitest';
import { logFolder, readLogFile } from '@/platform/logs/index.web';
import { RotatingLog } from './rotatingLog';

let log: RotatingLog;

beforeEach(async () => {
  log = new RotatingLog(logFolder, { maximumFileSize: 10, maximumNumberOfFiles: 3 });
  await log.deleteAll();
});

const textOf = (path: string) => readLogFile(path.slice('logs/'.length));

test('when log files are full, the oldest is deleted', async () => {
  // "first line" and its line break make 11 characters, over the limit of 10, so each later flush
  // rotates first.
  for (const line of ['first line', 'second line', 'third line', 'fourth line', 'fifth line']) {
    log.write(line);
    await log.flush();
  }
  const paths = await log.getPaths();
  expect(await Promise.all(paths.map(textOf))).toEqual(['fifth line\n', 'fourth line\n', 'third line\n']);
});

test('lines stay in order while files are written', async () => {
  log.write('a');
  // Not awaited: "a" is already taken out, so "b" needs the second flush, which queues behind.
  const first = log.flush();
  log.write('b');
  await Promise.all([first, log.flush()]);
  expect(await textOf('logs/current.log')).toBe('a\nb\n');
});
