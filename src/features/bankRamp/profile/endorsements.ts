/*
 * Tells whether a customer's region rules out a currency, by looking up the currency's endorsement
 * and searching its issues. Only the currencies in `NAMES` can be checked.
 */
import { BridgeFiatCurrency, EndorsementName } from '@/coins/bankRamp.table';
import { SentryDomain, SentryWrapper } from '@/platform/errorReports/sentryWrapper';
import type { ApiEndorsement } from '@/services/bankRamp/apiRecords';

const NAMES: Partial<Record<BridgeFiatCurrency, EndorsementName>> = {
  [BridgeFiatCurrency.USD]: EndorsementName.BASE,
  [BridgeFiatCurrency.EUR]: EndorsementName.SEPA,
  [BridgeFiatCurrency.MXN]: EndorsementName.SPEI,
};

export const EndorsementValidator = {
  mapEndorsementName(currency: BridgeFiatCurrency): EndorsementName {
    // SGD, for example, has no entry, so the lookup gives undefined and the method throws.
    const name = NAMES[currency];
    if (name) return name;
    throw new Error(`EndorsementValidator.mapEndorsementName: Unsupported fiat currency: ${currency}`);
  },

  /** Whether the customer's region has no banks for a currency. Unreadable data doesn't block anybody. */
  isUnavailableRegion(endorsements: ApiEndorsement[] = [], fiatCurrency: BridgeFiatCurrency): boolean {
    // Covers both an unsupported currency and a record without the expected fields. Either is
    // reported and counts as available. A missing list defaults to an empty one and gives false
    // without a report.
    try {
      const wanted = EndorsementValidator.mapEndorsementName(fiatCurrency);
      return endorsements.some(
        ({ name, requirements }) =>
          name === wanted && requirements.issues.includes('endorsement_not_available_in_customers_region'),
      );
    } catch (error) {
      SentryWrapper.reportError(error as Error, {
        domain: SentryDomain.BridgeXYZ,
        caller: 'isUnavailableRegion',
        extras: { endorsements, fiatCurrency },
      });
      return false;
    }
  },
};
