/*
 * Tracks a customer's KYC status as an event; `useGetCustomerUseCase` calls it only when the
 * fetched status differs from the stored one.
 */
import type { BridgeXyzKycStatus } from '@/services/bankRamp/customerProfile';
import { BridgeEventName } from '@/services/tracking/eventNames.table';
import { getBridgeLogServiceEventTracker } from '@/services/tracking/trackers';

export function logCustomerKycStatus(customerId: string, kycStatus: BridgeXyzKycStatus): void {
  getBridgeLogServiceEventTracker().track({
    name: BridgeEventName.CUSTOMER_KYC_STATUS_LOG,
    properties: { customer_id: customerId, kyc_status: kycStatus },
  });
}
