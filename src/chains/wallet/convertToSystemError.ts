/** Failures of signing on a card, as the maker's error reports need them: with what was to be signed, and no secret. */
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
  /** What was made of it for the card, as far as it came. */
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

/** Signs, and has failures say what they were about. */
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
