/** Positions with a partner that earn nothing until their owner has signed once more. */
import { StakingStatus, type UserDelegation } from '@/database/delegations/userDelegation';
import { BasculeStatus } from '@/services/lombard/lbtcContract';
import { LombardDelegationPayloadType } from '@/services/lombard/lombardSources';
import { isNetworkFeeSignatureExpired, type NetworkFeeSignature } from '@/services/lombard/records';
import { MINUTE, SECOND } from '@/utils/time';

/** The time for a claim to get into a block. During this time, the user isn't asked to pay for it again. */
const CLAIM_MS = 10 * MINUTE;

/** What Bitcoin with the partner needs before its LBTC comes: the signature for the fee, or a claim. */
export function findMissingStep(
  { payload, extra }: Pick<UserDelegation, 'payload' | 'extra'>,
  now: number,
): 'authorise' | 'claim' | undefined {
  const signature = (extra?.networkFeeSignature ?? {}) as NetworkFeeSignature;
  if (!extra?.needsNoApproval && isNetworkFeeSignatureExpired(signature)) return 'authorise';
  const canBeClaimed =
    !!payload?.rawPayload &&
    !!payload.signature &&
    extra?.basculeStatus === BasculeStatus.reported &&
    now - Number(extra.claimedAt ?? 0) > CLAIM_MS;
  return canBeClaimed ? 'claim' : undefined;
}

/** An order of the vault has expired, and its payment can be refunded. */
export const isRefundable = (
  { extra, expiration }: Pick<UserDelegation, 'extra' | 'expiration'>,
  now: number,
): boolean => !!extra?.txId && !!expiration && expiration * SECOND <= now;

export function lacksStep(row: UserDelegation, now: number): boolean {
  const { status, payloadType, extra } = row;
  if (status === StakingStatus.NOTFINISH) return true;
  if (payloadType === LombardDelegationPayloadType.Deposit)
    return status === StakingStatus.UNCONFIRMED && !extra?.refusal && !!findMissingStep(row, now);
  // Only orders of the vault have a direction.
  return !!extra?.direction && status !== StakingStatus.CONFIRMED && isRefundable(row, now);
}
