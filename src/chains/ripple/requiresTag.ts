import { getXrplRpcApi } from '@/services/nodes/xrplRpcApi';

/** `lsfRequireDestTag`, which exchanges set: many people share their account. */
const REQUIRES_TAG = 0x00020000;

export const hasRequiredTag = (account: { Flags: number }): boolean => !!(account.Flags & REQUIRES_TAG);

/** Whether the network refuses payments to this address that have no destination tag. */
export const requiresTag = async (address: string): Promise<boolean> =>
  hasRequiredTag((await getXrplRpcApi().getAccountInfo(address)).result.account_data);
