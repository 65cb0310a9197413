/*
 * Turns a virtual account into texts for the screen. The currency picks the rows of bank details,
 * each pairing a translation key with a field of the fiat info, and rows about the bank itself
 * follow for every currency. The other mappers format the payment rails, the smallest deposit and
 * the fee. Where a table or the account has no entry, they fall back to the raw name, an empty
 * sign or a default fee.
 */
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';
import { SourcePaymentRail } from '@/services/bankRamp/apiRecords';
import { addIssuerFee, DEFAULT_DEVELOPER_FEE } from '@/services/bankRamp/bridgeUtils';
import type { BridgeXyzVirtualAccount } from '@/services/bankRamp/virtualAccounts';
import { i18n } from '@/ui/i18n/i18n';
import { toListText } from '@/ui/i18n/listText';
import type { TextKey } from '@/ui/i18n/translations';
import { getDisplayFiatAmountText } from '@/ui/numbers/localNumbers';
import { toPercentText } from '@/ui/numbers/percentText';
import { foreignText, withoutUnseen } from '@/utils/foreignText';

type FiatInfo = BridgeXyzVirtualAccount['fiatInfo'];

/** The bank details for deposits, in the order in which banks ask for them. */
const ROWS: Partial<Record<BridgeFiatCurrency, readonly [TextKey, keyof FiatInfo][]>> = {
  [BridgeFiatCurrency.USD]: [
    ['bridgeXyz_virtualAccountDetail_beneficiaryName', 'bankBeneficiaryName'],
    ['bridgeXyz_virtualAccountDetail_routingNumber', 'bankRoutingNumber'],
    ['bridgeXyz_virtualAccountDetail_accountNumber', 'bankAccountNumber'],
    ['bridgeXyz_virtualAccountDetail_beneficiaryAddress', 'bankBeneficiaryAddress'],
  ],
  [BridgeFiatCurrency.EUR]: [
    ['bridgeXyz_virtualAccountDetail_beneficiaryName', 'accountHolderName'],
    ['bridgeXyz_virtualAccountDetail_iban', 'iban'],
    ['bridgeXyz_virtualAccountDetail_bic', 'bic'],
  ],
};
/**
 * Appended for every currency, so one without an entry in ROWS still shows these.
 */
const OF_THE_BANK: readonly [TextKey, keyof FiatInfo][] = [
  ['bridgeXyz_virtualAccountDetail_bankName', 'bankName'],
  ['bridgeXyz_virtualAccountDetail_bankAddress', 'bankAddress'],
];

/** The names that banks use. */
const RAILS: Readonly<Record<string, string>> = {
  [SourcePaymentRail.ACH_PAYMENT]: 'ACH',
  [SourcePaymentRail.WIRE_TRANSFER]: 'Wire',
  [SourcePaymentRail.SEPA_PAYMENT]: 'SEPA',
  [SourcePaymentRail.SPEI_PAYMENT]: 'SPEI',
};

/**
 * A currency that is missing here is formatted with an empty sign.
 */
const SIGNS: Partial<Record<BridgeFiatCurrency, string>> = {
  [BridgeFiatCurrency.USD]: '$',
  [BridgeFiatCurrency.EUR]: '€',
};

export const UiBridgeVirtualAccountMapper = {
  /** Leaves out missing fields. Hidden characters are shown, but not copied: a bank would refuse them. */
  mapUiFiatInfo: (fiatInfo: FiatInfo): { title: string; content: string; copied: string }[] =>
    [...(ROWS[fiatInfo.currency] ?? []), ...OF_THE_BANK].flatMap(([key, field]) => {
      // Without the fallback, String() would turn a missing field into the text "undefined", which
      // would then be shown as a detail.
      const detail = String(fiatInfo[field] ?? '');
      const content = foreignText(detail, 300);
      // flatMap drops the empty array, so a field without text adds no row. The copied text is
      // made from detail and not from content, which may contain markers such as [U+202E].
      return content ? { title: i18n.t(key), content, copied: withoutUnseen(detail) } : [];
    }),
  // A rail that isn't in the table appears under its raw name instead of being dropped.
  mapPaymentRails: (rails: readonly string[] = []): string =>
    toListText(rails.map(rail => RAILS[rail] ?? rail)),
  /** Zero means that the coin isn't offered any more, so its minimum is unknown. */
  mapMinDepositAmount: (currency: BridgeFiatCurrency, amount: number | undefined): string =>
    getDisplayFiatAmountText(amount ? amount.toFixed(2) : undefined, SIGNS[currency] ?? ''),
  // The issuer's fee depends on the coin and is added on top, so accounts with the same developer
  // fee can show different percentages. Only a missing developer fee is replaced by the default;
  // zero is kept.
  mapDeveloperFee: ({ developerFee, cryptoInfo }: BridgeXyzVirtualAccount): string =>
    toPercentText(addIssuerFee(developerFee ?? DEFAULT_DEVELOPER_FEE, cryptoInfo.symbol).toNumber()),
};
