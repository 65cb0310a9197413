import type { AddressType } from './apiRecords';
import { requireSuccess } from './apiReplies';
import { BridgeXyzApiRequestMapper, getBridgeXyzApi } from './bridgeXyzApi';
import { confirmEmail } from './emailOtp';

/** The new destination of an account's money. */
export interface UpdateVirtualAccountParams {
  chain: string;
  symbol: string;
  address: string;
  virtualAccountId: string;
  customerId: string;
  addressType: AddressType;
}

/** Throws unless the service accepted the new address: until then, money goes to the old one. */
export async function updateVirtualAccount(
  email: string,
  otp: string,
  { chain, symbol, address, virtualAccountId, customerId, addressType }: UpdateVirtualAccountParams,
): Promise<void> {
  const token = await confirmEmail(email, otp);
  const body = BridgeXyzApiRequestMapper.mapUpdateVirtualAccountRequest(chain, symbol, address, addressType);
  const reply = await getBridgeXyzApi().updateVirtualAccount(body, customerId, virtualAccountId, token);
  requireSuccess('useUpdateVirtualAccountUseCase', reply);
}
