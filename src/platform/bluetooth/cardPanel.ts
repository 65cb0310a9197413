/** Does nothing: only browsers have the panel with simulated cards. */
export function showCardPanel(): void {}
