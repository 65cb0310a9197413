/** Adds details to errors of signing on a card, for the maker's error reports: the request, but no secrets. */
import { createSystemError, SystemError } from '@/utils/systemError';

/** Reports are grouped by these codes. They never change; chains without one have none. */
export const domainCode = {
  BTC: '31',
  ETH: '32',
  LTC: '33',
  BCH: '34',
  ICX: '37',
  TRX: '43',
  ATOM: '44',
  DOT: '45',
  BSC: '46',
  CRO: '47',
  ETC: '48',
  CROORG: '49',
  MATIC: '50',
  ADA: '51',
  FLR: '52',
  SGB: '53',
  LINEA: '54',
} as const;

export interface SigningFailure {
  domainCode: string;
  /** An error that already has a domain code gets this one instead. */
  replacesDomain?: boolean;
  path: string;
  /** The request. */
  inputData: unknown;
  /** The data prepared for the card, as far as that succeeded. */
  signingData?: unknown;
}

/** An error that already has codes keeps them, unless `replacesDomain` is set. */
export function convertToSystemError(
  error: unknown,
  { inputData, signingData, replacesDomain, ...place }: SigningFailure,
): SystemError {
  const extraData = { inputData, signingData };
  if (!(error instanceof SystemError))
    return createSystemError({ ...place, stateCode: '399', error, caller: 'signTransaction', extraData });
  if (replacesDomain) error.updateDomainCode(place.domainCode);
  Object.assign(error.extraData, extraData);
  return error;
}

/** Runs a signature, and adds the request to its errors. */
export const withSigningFacts = async (
  failure: SigningFailure,
  sign: () => Promise<string>,
): Promise<string> => {
  try {
    return await sign();
  } catch (error) {
    throw convertToSystemError(error, failure);
  }
};
