/** The brightness of a hex colour from 0 to 1: the relative luminance of WCAG 2. */
export function luminanceOf(color: string): number {
  const [red = 0, green = 0, blue = 0] = (color.match(/[\da-f]{2}/gi) ?? []).map(hex => {
    const share = Number.parseInt(hex, 16) / 255;
    return share <= 0.04045 ? share / 12.92 : ((share + 0.055) / 1.055) ** 2.4;
  });
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue;
}

/** Whether light text is more readable on a colour than dark text. At 0.179, both are equal. */
export const isNearDark = (color: string): boolean => luminanceOf(color) < 0.179;
