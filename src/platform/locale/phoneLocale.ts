/** One of the user's preferred languages, from the settings of the phone or browser. */
export interface PhoneLocale {
  /** Such as "zh-Hant-HK". */
  languageTag: string;
  languageCode: string;
  /** Such as "Hant". Not all phones provide it. */
  scriptCode?: string;
  countryCode?: string;
  isRTL: boolean;
}

/** The user's number format. The app always uses the digits 0 to 9. */
export interface NumberFormat {
  decimalSeparator: string;
  groupingSeparator: string;
}
