/** Dates as texts. */
const PATTERN = /YYYY|MM?|DD|HH|mm|ss/g;

export const DateUtils = {
  /** Writes a date by its pattern: YYYY, MM or M, DD, HH (00 to 23), mm and ss; all else is copied. */
  toFormatString(date: Date | number | string | undefined, format = 'YYYY-MM-DD HH:mm', utc = false): string {
    if (date === undefined || date === '') return '';
    const time = new Date(date);
    // Shifted by the zone's offset, the UTC fields tell the local time.
    const shown = utc ? time : new Date(time.getTime() - time.getTimezoneOffset() * 60_000);
    const parts: Record<string, number> = {
      YYYY: shown.getUTCFullYear(),
      MM: shown.getUTCMonth() + 1,
      M: shown.getUTCMonth() + 1,
      DD: shown.getUTCDate(),
      HH: shown.getUTCHours(),
      mm: shown.getUTCMinutes(),
      ss: shown.getUTCSeconds(),
    };
    return format.replace(PATTERN, part => String(parts[part]).padStart(part.length, '0'));
  },

  /** Seconds since the epoch, or NaN for a text that is no date. */
  toDateInSecs(text: string): number {
    return Date.parse(text) / 1000 || Number.NaN;
  },

  /** Whether now lies between the two, the start included. */
  within(start: string, end: string): boolean {
    const now = Date.now();
    return Date.parse(start) <= now && now < Date.parse(end);
  },
};
