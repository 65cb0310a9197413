const ALERT_CLOSES_MS = 500;

/** Opens a screen once the alert that leads there has closed. */
export const afterAlert = (open: () => void): void => void setTimeout(open, ALERT_CLOSES_MS);
