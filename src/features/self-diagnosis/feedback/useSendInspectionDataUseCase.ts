/*
 * Packs the report and the app's logs into one archive, uploads it and removes it again.
 * `sendInspectionData` leads through the states in order, and `cancelSending` can end it from
 * outside. The two share the `isCancelled` ref, which also tells a cancelled attempt from a failed
 * one. Keys are taken out of the report and the stored state before they are written.
 */
import { useRef, useState } from 'react';
import { cacheFiles } from '@/platform/cacheFiles';
import { getAppLog } from '@/platform/logs/appLog';
import { FEEDBACK_FILES, FileUtils } from '@/services/diagnosis/uploadLogFile';
import { delay } from '@/utils/delay';
import { AbortedError } from '@/utils/polling';
import { type InspectionData, type ReduxData, withoutKeys } from './inspectionData';
import { useUploadLogFile } from './useUploadLogFile';

export enum SendingState {
  IDLE = 'idle',
  WAITING = 'waiting',
  SENDING = 'sending',
  COMPLETED = 'completed',
  FAILURE = 'failure',
}

/** Each step is shown long enough to be read. */
const STEP_MS = 1000;

const writeInspectionDataToLocalFile = (path: string, data: object): Promise<void> =>
  cacheFiles.write(path, JSON.stringify(withoutKeys(data), null, 2));

/** Sends logs, settings and the user's description to the maker. */
export function useSendInspectionDataUseCase({
  inspectionData,
  reduxData,
}: {
  inspectionData: InspectionData;
  reduxData: ReduxData;
}) {
  const [sendingState, setSendingState] = useState(SendingState.IDLE);
  const [error, setError] = useState<unknown>();
  // Refs, because a running attempt must see changes that were made after the render it was
  // started from.
  const isSending = useRef(false);
  const isCancelled = useRef(false);
  const archive = useRef('');
  // Named once and then kept, so that packing, uploading and removing use the same path across
  // renders.
  archive.current ||= `${cacheFiles.folder}/${FileUtils.getDateFileName()}.zip`;
  const { uploadLogFile, cancelUploading, progressInfo } = useUploadLogFile({
    filePath: archive.current,
    ...inspectionData.userInfo,
  });

  const pack = async () => {
    const { record, snapshot } = FEEDBACK_FILES;
    await writeInspectionDataToLocalFile(record, inspectionData);
    await writeInspectionDataToLocalFile(snapshot, reduxData);
    // Before zipping, so that the latest log entries are in the files too.
    await getAppLog().flush();
    await cacheFiles.zip([...(await getAppLog().getPaths()), record, snapshot], archive.current);
  };

  const sendInspectionData = async () => {
    if (isSending.current) return;
    isSending.current = true;
    isCancelled.current = false;
    try {
      setSendingState(SendingState.WAITING);
      await delay(STEP_MS);
      setSendingState(SendingState.SENDING);
      await delay(STEP_MS);
      await pack();
      // Cancelling before the upload has started finds nothing to abort, so the flag is checked
      // here. During the upload, the abort makes `uploadLogFile` reject instead.
      if (isCancelled.current) throw new AbortedError('The user has left');
      await uploadLogFile();
      setSendingState(SendingState.COMPLETED);
    } catch (failure) {
      console.warn('useSendInspectionDataUseCase >>>', failure);
      setError(failure);
      setSendingState(isCancelled.current ? SendingState.IDLE : SendingState.FAILURE);
    } finally {
      isSending.current = false;
      cacheFiles
        .remove(archive.current)
        .catch(() => console.log(`Unlink file failed. path is ${archive.current}`));
    }
  };

  /** Back to the form, which keeps what was typed. */
  const cancelSending = () => {
    isCancelled.current = true;
    cancelUploading();
  };

  return { sendingState, error, progressInfo, sendInspectionData, cancelSending };
}
