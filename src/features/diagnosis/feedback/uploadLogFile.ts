import type { UploadFile } from '@/platform/fileUpload';
import { gql } from '@/services/backend/gql';
import { DateUtils } from '@/utils/dates';

export interface UploadLogInfo {
  /** Of the archive. */
  filePath: string;
  email?: string;
  cardId?: string;
  customerName?: string;
  message?: string;
}

interface FileInput {
  files: UploadFile[];
  customerName: string;
  email: string;
  message: string;
  cardId: string;
}

export interface UploadLogFileResult {
  status?: { success?: boolean | null; error?: string | null } | null;
  filename?: string | null;
  mimetype?: string | null;
  encoding?: string | null;
  /** Where the backend keeps the file. */
  location?: string | null;
}

export const UPLOAD_LOG_FILES = gql<
  { uploadLogFiles?: UploadLogFileResult[] | null },
  { fileInput: FileInput }
>`mutation uploadLogFiles($fileInput: FileInput!) {
  uploadLogFiles(fileInput: $fileInput) {
    status { success error }
    filename
    mimetype
    encoding
    location
  }
}`;

export const FileUtils = {
  convertToUri: (path: string) => (path.includes('file://') ? path : `file://${path}`),
  parseFileName: (path: string) => path.slice(path.search(/[^/\\]*$/)),
  /** The moment as a name, in UTC: the maker's people sort the files of all the world by it. */
  getDateFileName: () => DateUtils.toFormatString(Date.now(), 'YYYY-MM-DD-HHmmss', true),
};

export const FileInputMapper = {
  mappingFromUploadLogInfo: ({
    filePath,
    email = '',
    cardId = '',
    customerName = '',
    message = '',
  }: UploadLogInfo): FileInput => ({
    files: [
      {
        uri: FileUtils.convertToUri(filePath),
        type: 'application/zip',
        name: FileUtils.parseFileName(filePath),
      },
    ],
    customerName,
    email,
    message,
    cardId,
  }),
};
