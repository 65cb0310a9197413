/** Formats dates. */
const PATTERN = /YYYY|MM?|DD|HH|mm|SSS|ss/g;

export const DateUtils = {
  /** Replaces YYYY, MM, M, DD, HH (00 to 23), mm, ss and SSS in the format. Everything else is copied. */
  toFormatString(date: Date | number | string | undefined, format = 'YYYY-MM-DD HH:mm', utc = false): string {
    if (date === undefined || date === '') return '';
    const time = new Date(date);
    // Shifted by the time zone's offset, so that the UTC fields contain the local time.
    const shown = utc ? time : new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
    const parts: Record<string, number> = {
      YYYY: shown.getUTCFullYear(),
      MM: shown.getUTCMonth() + 1,
      M: shown.getUTCMonth() + 1,
      DD: shown.getUTCDate(),
      HH: shown.getUTCHours(),
      mm: shown.getUTCMinutes(),
      ss: shown.getUTCSeconds(),
      SSS: shown.getUTCMilliseconds(),
    };
    return format.replace(PATTERN, part => String(parts[part]).padStart(part.length, '0'));
  },

  /** Seconds since 1970; NaN for an invalid date. */
  toDateInSecs(text: string): number {
    return Date.parse(text) / 1000 || Number.NaN;
  },

  /** Whether the current time is between the two, including the start. */
  within(start: string, end: string): boolean {
    const now = Date.now();
    return Date.parse(start) <= now && now < Date.parse(end);
  },
};
