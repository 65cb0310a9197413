/** Nothing to show on a phone: the panel with simulated cards exists in browsers only. */
export function showCardPanel(): void {}
