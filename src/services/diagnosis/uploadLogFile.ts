/** Uploads the archive of a self-diagnosis for the maker's support. */
import * as v from 'valibot';
import { cacheFiles } from '@/platform/cacheFiles';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { UploadFile } from '@/platform/fileUpload';
import { gql } from '@/services/backend/gql';
import { type GqlUpload, getCoinGqlClient } from '@/services/backend/gqlClient';
import { SystemErrorMapper } from '@/services/backend/systemErrors';
import { DateUtils } from '@/utils/dates';
import { maybe, readAnswer } from '@/utils/schema';

export interface UploadLogInfo {
  /** The archive's path. */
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

/** One entry for each file. `location` is where the backend stored it. */
const uploadAnswer = v.object({
  uploadLogFiles: v.nullish(
    v.array(
      v.object({
        status: maybe(v.object({ success: maybe(v.boolean()), error: maybe(v.string()) })),
        filename: maybe(v.string()),
        location: maybe(v.string()),
      }),
    ),
  ),
});

const UPLOAD_LOG_FILES = gql<{ fileInput: FileInput }>`mutation uploadLogFiles($fileInput: FileInput!) {
  uploadLogFiles(fileInput: $fileInput) {
    status { success error }
    filename
    mimetype
    encoding
    location
  }
}`;

/** The user's description and the app's state. They stay until the next feedback. */
export const FEEDBACK_FILES = {
  record: `${cacheFiles.folder}/InspectionData.txt`,
  snapshot: `${cacheFiles.folder}/UserReduxData.txt`,
};

export const FileUtils = {
  convertToUri: (path: string) => (path.includes('file://') ? path : `file://${path}`),
  parseFileName: (path: string) => path.slice(path.search(/[^/\\]*$/)),
  /** The current time as a file name, in UTC: support sorts files from all time zones by it. */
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

const CALLER = 'useUploadLogFile';
const PATH = 'src/services/diagnosis/uploadLogFile';

/** Also rejects if the backend received the archive but couldn't store it. */
export async function uploadLogFile(
  info: UploadLogInfo,
  options: Pick<GqlUpload<unknown>, 'signal' | 'onProgress'>,
): Promise<void> {
  const variables = { fileInput: FileInputMapper.mappingFromUploadLogInfo(info) };
  const { data } = await getCoinGqlClient().upload({ query: UPLOAD_LOG_FILES, variables, ...options });
  console.log(`${CALLER} >>> result=${JSON.stringify(data)}`);
  const { uploadLogFiles: results } = readAnswer(uploadAnswer, data, 'the answer to an upload');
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
    caller: CALLER,
    name: 'logFilesUploaded',
    level: 'info',
    extras: extraData,
  });
}
