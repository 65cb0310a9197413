/*
 * Translates the provider's view of a customer into the one step to display next.
 * `fromCustomerProfile` walks through `RULES` from the top and builds the info from the first rule
 * that fits. No info at all means that the customer is ready, which `useCustomerSteps` takes as
 * permission to open an account.
 */
import { type BridgeXyzCustomerProfile, BridgeXyzKycStatus } from '@/services/bankRamp/customerProfile';
import { BridgeXyzTosStatus } from '@/state/bridgeXyz';
import type { TextKey } from '@/ui/i18n/translations';

/** What the customer must do or wait for. */
export interface UiKycInfo {
  /**
   * Missing for a suspended customer, who gets just a description.
   */
  titleKey?: TextKey;
  /** May name the customer number and the status. */
  descriptionKey: TextKey;
  /** The provider's reasons for a rejection. */
  reasons?: string[];
  /** Undefined if the customer can only wait. */
  buttonKey?: TextKey;
}

type Profile = Pick<
  BridgeXyzCustomerProfile,
  'kycStatus' | 'tosStatus' | 'requirementsDue' | 'rejectionReasons'
>;

/**
 * The statuses not taken out here, such as `NotStarted`, fall through to the last rule, which asks
 * for documents.
 */
const { Active, UnderReview, Rejected, Paused, Offboarded } = BridgeXyzKycStatus;

/** The first match applies. */
const RULES: readonly [
  fits: (profile: Profile) => boolean,
  toInfo: (profile: Profile) => UiKycInfo | undefined,
][] = [
  [
    ({ tosStatus }) => tosStatus !== BridgeXyzTosStatus.Approved,
    () => ({
      titleKey: 'bridgeXyz_kyc_title_terms',
      descriptionKey: 'bridgeXyz_kyc_des_terms',
      buttonKey: 'bridgeXyz_kyc_btn_terms',
    }),
  ],
  [({ kycStatus, requirementsDue }) => kycStatus === Active && !requirementsDue?.length, () => undefined],
  [
    ({ kycStatus }) => UiKycInfoMapper.checkIsKycStatusAbnormal(kycStatus),
    () => ({ descriptionKey: 'bridgeXyz_alert_des_accountAbnormal' }),
  ],
  [
    ({ kycStatus }) => kycStatus === UnderReview,
    () => ({ titleKey: 'bridgeXyz_kyc_title_review', descriptionKey: 'bridgeXyz_kyc_des_review' }),
  ],
  [
    ({ kycStatus }) => kycStatus === Rejected,
    ({ rejectionReasons }) => ({
      titleKey: 'bridgeXyz_kyc_title_rejected',
      descriptionKey: 'bridgeXyz_kyc_des_rejected',
      reasons: rejectionReasons,
      buttonKey: 'bridgeXyz_kyc_btn_again',
    }),
  ],
  [
    () => true,
    () => ({
      titleKey: 'bridgeXyz_kyc_title_papers',
      descriptionKey: 'bridgeXyz_kyc_des_papers',
      buttonKey: 'bridgeXyz_kyc_btn_papers',
    }),
  ],
];

export const UiKycInfoMapper = {
  // The last rule fits everybody, so undefined comes only from the rule for active customers. For
  // example, `Active` with approved terms and 'proof_of_address' due skips that rule and ends at
  // the request for documents, while `Paused` with pending terms is asked for the terms first.
  fromCustomerProfile: (profile: Profile): UiKycInfo | undefined =>
    RULES.find(([fits]) => fits(profile))?.[1](profile),

  /** The provider has suspended the customer. Only its support can help. */
  checkIsKycStatusAbnormal: (status: BridgeXyzKycStatus): boolean =>
    status === Paused || status === Offboarded,

  // An unknown status counts as required. The terms aren't considered here, unlike in
  // `fromCustomerProfile`.
  isKycValidationRequired: (status: BridgeXyzKycStatus | undefined, requirementsDue: string[]): boolean =>
    status !== Active || requirementsDue.length > 0,
};
