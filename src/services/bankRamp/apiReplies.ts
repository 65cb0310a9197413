/**
 * Unpacks the responses of the bank ramp's service: returns the data, or throws an error that says why there is none.
 */
import { FetcherError } from '@/services/http/axiosFetcher';
import { messageOf } from '@/utils/texts';
import type { ApiErrorBody, ApiReply } from './apiRecords';

/** The service responded, but not with what was requested. */
export class ServiceReplyError extends Error {
  override readonly name = 'ServiceReplyError';
}

/** The service may refuse with HTTP status 200: only the body says so. */
export function requireSuccess<T>(useCase: string, reply: ApiReply<T>): ApiReply<T> {
  if (reply.success === false) {
    throw new ServiceReplyError(
      `${useCase}: response is not successful. error:${JSON.stringify(reply.error)}`,
    );
  }
  return reply;
}

export function requireData<T>(useCase: string, reply: ApiReply<T>): T {
  const { data } = requireSuccess(useCase, reply);
  if (!data) throw new ServiceReplyError(`${useCase}: response is successful but data not found`);
  return data;
}

/**
 * For what must not be done twice, nor be called undone when it is done. Answers the failure of a request whose reply was
 * lost, or over which the service broke down: it may have happened all the same. Every other failure is thrown.
 */
export async function lostReplyOf(request: Promise<unknown>): Promise<FetcherError | undefined> {
  try {
    await request;
    return undefined;
  } catch (error) {
    if (error instanceof FetcherError && (error.httpCode ?? 500) >= 500) return error;
    throw error;
  }
}

const errorOf = (error: unknown): ApiErrorBody['error'] =>
  error instanceof FetcherError ? ((error.errorBody ?? {}) as ApiErrorBody).error : undefined;

/** The service's explanation of a refused request. */
export const BridgeXyzErrorMapper = {
  getErrorCode: (error: unknown) => errorOf(error)?.code,
  getErrorMessage: (error: unknown) => errorOf(error)?.message,
  getSource: (error: unknown) => errorOf(error)?.source,
};

/** The parts of an error that may be logged. Requests and responses contain names, accounts and keys. */
export function errorToLog(error: unknown): string {
  const { name } = error instanceof Error ? error : { name: typeof error };
  const httpCode = error instanceof FetcherError ? error.httpCode : undefined;
  const code = BridgeXyzErrorMapper.getErrorCode(error);
  return JSON.stringify({ name, message: messageOf(error), httpCode, code }, null, 2);
}
