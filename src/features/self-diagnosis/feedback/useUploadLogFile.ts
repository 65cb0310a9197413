import { useRef, useState } from 'react';
import { type UploadLogInfo, uploadLogFile } from '@/services/diagnosis/uploadLogFile';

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
    setIsLoading(true);
    setProgressInfo(NOTHING_SENT);
    try {
      await uploadLogFile(info, {
        signal: controller.signal,
        onProgress: ({ loaded = 0, total = 0 }) =>
          setProgressInfo({
            percent: total && Math.round((loaded * 100) / total),
            totalBytes: total,
            uploadedBytes: loaded,
          }),
      });
    } finally {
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
