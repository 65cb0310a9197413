/*
 * Asks the service for an account that turns deposits in a fiat currency into coins at a chosen
 * address, and tells whether an existing account already pays there. The customer comes from the
 * store, so one must be known before an account is created.
 */
import type { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { isSameAddress } from '@/coins/coinType';
import { selectCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import { isSameText } from '@/utils/texts';
import type { AddressType } from './apiRecords';
import { requireSuccess } from './apiReplies';
import { BridgeUtils } from './bridgeUtils';
import { BridgeXyzApiRequestMapper, getBridgeXyzApi } from './bridgeXyzApi';
import type { BridgeXyzVirtualAccount } from './virtualAccounts';

/** Where an account's money goes. */
export interface Destination {
  /** The service's names. */
  chain: string;
  symbol: string;
  /**
   * arrivesAt compares it by the rules of the chain's main coin, and throws for an unknown chain
   * if chain and symbol match.
   */
  address: string;
  addressType: AddressType;
}

/** Whether an account pays to the requested address. */
export const arrivesAt = (
  { cryptoInfo }: Pick<BridgeXyzVirtualAccount, 'cryptoInfo'>,
  { chain, symbol, address }: Omit<Destination, 'addressType'>,
): boolean =>
  isSameText(cryptoInfo.chain, chain) &&
  isSameText(cryptoInfo.symbol, symbol) &&
  isSameAddress(BridgeUtils.getMainCoinTypeFromApi(chain), cryptoInfo.address, address);

export async function createVirtualAccount(
  railCurrency: BridgeFiatCurrency,
  { chain, symbol, address, addressType }: Destination,
): Promise<void> {
  const customerId = selectCustomerId(getStore().getState());
  if (!customerId)
    throw new Error('useSaveVirtualAccountUseCase.createVirtualAccount >>> customerId is not defined.');
  const body = BridgeXyzApiRequestMapper.mapCreateVirtualAccountRequest(
    railCurrency,
    chain,
    symbol,
    address,
    addressType,
  );
  // A refusal can arrive as an ordinary reply, so awaiting the call doesn't prove that the account
  // was made.
  requireSuccess(
    'useCreateVirtualAccountUseCase',
    await getBridgeXyzApi().createVirtualAccount(body, customerId),
  );
}
