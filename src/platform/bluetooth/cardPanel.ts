/** Phones have real cards around them. */
export function showCardPanel(): void {}
