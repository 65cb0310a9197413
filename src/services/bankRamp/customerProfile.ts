/*
 * Turns the bank service's customer records into the app's payloads. A customer first comes from
 * onboarding, with an e-mail address, links and both states. Later refreshes bring the states
 * again, with rejection reasons, open requirements and endorsements. The two replies word their
 * states differently, so each payload has its own mapper, and both share one reader for the
 * identity status.
 */
import { BridgeXyzTosStatus } from '@/state/bridgeXyz';
import {
  type ApiCustomer,
  type ApiCustomerAccount,
  type ApiEndorsement,
  OnboardApiTosStatus,
} from './apiRecords';

/** The state of the provider's identity check. */
export enum BridgeXyzKycStatus {
  Active = 'active',
  AwaitingQuestionnaire = 'awaiting_questionnaire',
  AwaitingUbo = 'awaiting_ubo',
  Incomplete = 'incomplete',
  NotStarted = 'not_started',
  Offboarded = 'offboarded',
  Paused = 'paused',
  Rejected = 'rejected',
  UnderReview = 'under_review',
  Unknown = 'unknown',
}

export interface BridgeXyzCustomerProfile {
  email: string;
  /** Both links open a session of the customer, so they are secret. */
  kycLink: string;
  tosLink: string;
  kycStatus: BridgeXyzKycStatus;
  tosStatus: BridgeXyzTosStatus;
  /** The other fields come with the first refresh. */
  rejectionReasons?: string[];
  requirementsDue?: string[];
  endorsements?: ApiEndorsement[];
}

export type CustomerInitializedPayload = { customerId: string } & Pick<
  BridgeXyzCustomerProfile,
  'email' | 'kycLink' | 'tosLink' | 'kycStatus' | 'tosStatus'
>;

/**
 * Required makes the optional profile fields mandatory here, so the mapper has to supply a list
 * even where the service sends none.
 */
export type CustomerRefreshedPayload = Required<
  Pick<
    BridgeXyzCustomerProfile,
    'kycStatus' | 'tosStatus' | 'rejectionReasons' | 'requirementsDue' | 'endorsements'
  >
>;

/**
 * Typed as plain strings so that includes() accepts whatever text the service sends.
 */
const STATUSES: readonly string[] = Object.values(BridgeXyzKycStatus);

/**
 * The cast holds because the text was found in the enum first. A new status such as "on_hold"
 * becomes Unknown instead of throwing.
 */
const readStatus = (status: string): BridgeXyzKycStatus =>
  STATUSES.includes(status) ? (status as BridgeXyzKycStatus) : BridgeXyzKycStatus.Unknown;

export const CustomerRefreshedPayloadMapper = {
  mapKycStatus: readStatus,

  mapTosStatus: (hasAccepted: boolean): BridgeXyzTosStatus =>
    hasAccepted ? BridgeXyzTosStatus.Approved : BridgeXyzTosStatus.Pending,

  // Missing reasons or requirements become empty lists, and each reason is reduced to its text.
  fromApiResult({ customer }: { customer: ApiCustomer }): CustomerRefreshedPayload {
    return {
      kycStatus: readStatus(customer.status),
      tosStatus: CustomerRefreshedPayloadMapper.mapTosStatus(customer.has_accepted_terms_of_service),
      rejectionReasons: customer.rejection_reasons?.map(({ reason }) => reason) ?? [],
      requirementsDue: customer.requirements_due ?? [],
      endorsements: customer.endorsements,
    };
  },
};

const TOS_STATUSES: Readonly<Record<string, BridgeXyzTosStatus>> = {
  [OnboardApiTosStatus.Approved]: BridgeXyzTosStatus.Approved,
  [OnboardApiTosStatus.Pending]: BridgeXyzTosStatus.Pending,
};

/**
 * At onboarding "approved" gives Active, while a literal "active" gives Unknown; "under_review"
 * and the rest read as usual.
 */
export const CustomerInitializedPayloadMapper = {
  /** What is "active" everywhere else is "approved" here. */
  mapKycStatus: (status: string): BridgeXyzKycStatus =>
    status === 'approved' ? BridgeXyzKycStatus.Active : readStatus(status === 'active' ? '' : status),

  mapTosStatus: (status: string): BridgeXyzTosStatus => TOS_STATUSES[status] ?? BridgeXyzTosStatus.Unknown,

  fromApiResult: ({ account }: { account: ApiCustomerAccount }): CustomerInitializedPayload => ({
    customerId: account.customer_id,
    email: account.email,
    kycLink: account.kyc_link,
    tosLink: account.tos_link,
    kycStatus: CustomerInitializedPayloadMapper.mapKycStatus(account.kyc_status),
    tosStatus: CustomerInitializedPayloadMapper.mapTosStatus(account.tos_status),
  }),
};
