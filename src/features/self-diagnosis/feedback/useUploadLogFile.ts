import { useRef, useState } from 'react';
import { type UploadLogInfo, uploadLogFile } from '@/services/diagnosis/uploadLogFile';
import { MINUTE } from '@/utils/time';

/** An upload may take as long as it needs, but ends if nothing moves: the user waits for it. */
const SILENT_MS = MINUTE;

const NOTHING_SENT = { percent: 0, totalBytes: 0, uploadedBytes: 0 };

/** Uploads the archive to the maker's backend. Only one upload runs at a time. */
export function useUploadLogFile(info: UploadLogInfo) {
  const [progressInfo, setProgressInfo] = useState(NOTHING_SENT);
  const [isLoading, setIsLoading] = useState(false);
  const running = useRef<AbortController>(undefined);

  const upload = async (): Promise<void> => {
    if (running.current) throw new Error('Marovel is already uploading log file.');
    const controller = new AbortController();
    running.current = controller;
    let silence: ReturnType<typeof setTimeout> | undefined;
    const waitForMore = () => {
      clearTimeout(silence);
      silence = setTimeout(() => controller.abort(), SILENT_MS);
    };
    waitForMore();
    setIsLoading(true);
    setProgressInfo(NOTHING_SENT);
    try {
      await uploadLogFile(info, {
        signal: controller.signal,
        onProgress: ({ loaded = 0, total = 0 }) => {
          waitForMore();
          setProgressInfo({
            percent: total && Math.round((loaded * 100) / total),
            totalBytes: total,
            uploadedBytes: loaded,
          });
        },
      });
    } finally {
      clearTimeout(silence);
      running.current = undefined;
      setIsLoading(false);
    }
  };

  return {
    isLoading,
    progressInfo,
    uploadLogFile: upload,
    cancelUploading: () => running.current?.abort(),
  };
}
