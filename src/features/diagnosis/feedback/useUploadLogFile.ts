/*
 * Uploads one log archive with a GraphQL mutation and offers its progress, a loading flag and a
 * way to cancel. A run passes the guard, sends the request, checks the status of each returned
 * file and then reports their locations as an info message. Failures are thrown to the caller of
 * `uploadLogFile` and not kept in state.
 */
import { useRef, useState } from 'react';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import { getCoinGqlClient } from '@/services/backend/gqlClient';
import { SystemErrorMapper } from '@/services/backend/systemErrors';
import { FileInputMapper, UPLOAD_LOG_FILES, type UploadLogInfo } from './uploadLogFile';

const PATH = 'src/features/diagnosis/feedback/useUploadLogFile';
const NOTHING_SENT = { percent: 0, totalBytes: 0, uploadedBytes: 0 };

/** Sends the archive to the maker's backend, one at a time. */
export function useUploadLogFile(info: UploadLogInfo) {
  const [progressInfo, setProgressInfo] = useState(NOTHING_SENT);
  const [isLoading, setIsLoading] = useState(false);
  // Set while an upload runs, and used to cancel it. It is a ref because a second call must see it
  // at once, even before the next render.
  const running = useRef<AbortController>(undefined);

  const uploadLogFile = async (): Promise<void> => {
    // Stands before the `try`, so that a refused second call doesn't reach the `finally` and clear
    // the controller of the first.
    if (running.current) throw new Error('Marovel is already uploading log file.');
    const controller = new AbortController();
    running.current = controller;
    setIsLoading(true);
    setProgressInfo(NOTHING_SENT);
    const variables = { fileInput: FileInputMapper.mappingFromUploadLogInfo(info) };
    try {
      const { data } = await getCoinGqlClient().upload({
        query: UPLOAD_LOG_FILES,
        variables,
        signal: controller.signal,
        // While the total is unknown the percentage is 0, which avoids a division by zero; 512 of
        // 2048 bytes give 25.
        onProgress: ({ loaded = 0, total = 0 }) =>
          setProgressInfo({
            percent: total && Math.round((loaded * 100) / total),
            totalBytes: total,
            uploadedBytes: loaded,
          }),
      });
      console.log(`useUploadLogFile >>> result=${JSON.stringify(data)}`);
      const results = data.uploadLogFiles;
      // A file counts as refused if `success` is false, or if there is an error and `success`
      // isn't true. A missing status alone is no refusal.
      const refused = results?.find(
        ({ status }) => !status?.success && (status?.error || status?.success === false),
      );
      if (refused) {
        const error = new Error(`Marovel upload log file failed. file=${JSON.stringify(refused)}`);
        throw SystemErrorMapper.mappingFromErrors(UPLOAD_LOG_FILES, variables, [error], PATH);
      }
      if (!results) return;
      const locations = results.map(({ location }) => location);
      const { extraData } = SystemErrorMapper.mappingFromInfos(UPLOAD_LOG_FILES, variables, locations, PATH);
      SentryWrapper.reportMessage('Self-diagnosis log files uploaded', {
        domain: SentryDomain.APICall,
        caller: 'useUploadLogFile',
        name: 'logFilesUploaded',
        level: 'info',
        extras: extraData,
      });
    } finally {
      running.current = undefined;
      setIsLoading(false);
    }
  };

  return { isLoading, progressInfo, uploadLogFile, cancelUploading: () => running.current?.abort() };
}
