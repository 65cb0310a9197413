import { logFolder } from '@/platform/logs';
import { lazy } from '@/utils/singleton';
import { RotatingLog } from './rotatingLog';

/** The log files that the self-diagnosis sends. */
export const getAppLog = lazy(
  () => new RotatingLog(logFolder, { maximumFileSize: 10_485_760, maximumNumberOfFiles: 10 }),
);
