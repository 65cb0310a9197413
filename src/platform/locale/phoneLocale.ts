/** One of the languages that the person prefers, in the settings of the phone or the browser. */
export interface PhoneLocale {
  /** Such as "zh-Hant-HK". */
  languageTag: string;
  languageCode: string;
  /** Such as "Hant"; not every phone says it. */
  scriptCode?: string;
  countryCode?: string;
  isRTL: boolean;
}

/** How the person writes numbers with the digits 0 to 9, in which the application shows them. */
export interface NumberFormat {
  decimalSeparator: string;
  groupingSeparator: string;
}
