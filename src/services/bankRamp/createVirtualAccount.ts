import type { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { selectCustomerId } from '@/state/bridgeXyz';
import { getStore } from '@/state/store';
import type { AddressType } from './apiRecords';
import { requireSuccess } from './apiReplies';
import { BridgeXyzApiRequestMapper, getBridgeXyzApi } from './bridgeXyzApi';

/** Where the money of an account goes. */
export interface Destination {
  /** As the service calls them. */
  chain: string;
  symbol: string;
  address: string;
  addressType: AddressType;
}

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
  requireSuccess(
    'useCreateVirtualAccountUseCase',
    await getBridgeXyzApi().createVirtualAccount(body, customerId),
  );
}
