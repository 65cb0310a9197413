/*
 * Draws a currency's flag as a round icon from shapes kept in `FLAGS`. The shapes are created once
 * and share one coordinate system, and `FiatIcon` picks them by currency, scales them to the
 * wanted size and cuts them to a disc.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, ClipPath, Defs, G, Path, Rect } from 'react-native-svg';
import { BridgeFiatCurrency } from '@/coins/bankRamp.table';

/**
 * In the flag for USD it fills stripes 3 units high at 0, 6, 12 and 18. The white ground shows
 * through between them, and the blue square is drawn later so that it covers their left part.
 */
const RED = '#d4313b';
const BLUE = '#26457f';
/**
 * Colours the twelve dots for EUR. They are 30 degrees apart on a circle of radius 7 around the
 * centre: index 0 lies at the top at (12, 5), index 3 on the right at (19, 12). Sine for x and
 * subtracted cosine for y make them run clockwise from the top.
 */
const YELLOW = '#f6c944';

/** Flags in a view box of 24. Their colours don't depend on the theme. */
const FLAGS: Partial<Record<BridgeFiatCurrency, ReactNode>> = {
  [BridgeFiatCurrency.USD]: (
    <>
      <Rect width={24} height={24} fill="#ffffff" />
      <Path d="M0 0h24v3H0zM0 6h24v3H0zM0 12h24v3H0zM0 18h24v3H0z" fill={RED} />
      <Rect width={12} height={12} fill={BLUE} />
      <Path
        d="M3 3h1.4v1.4H3zM7.4 3h1.4v1.4H7.4zM5.2 5.4h1.4v1.4H5.2zM3 7.8h1.4v1.4H3zM7.4 7.8h1.4v1.4H7.4z"
        fill="#ffffff"
      />
    </>
  ),
  [BridgeFiatCurrency.EUR]: (
    <>
      <Rect width={24} height={24} fill={BLUE} />
      {Array.from({ length: 12 }, (_, index) => (Math.PI * index) / 6).map(angle => (
        <Circle
          key={angle}
          cx={12 + 7 * Math.sin(angle)}
          cy={12 - 7 * Math.cos(angle)}
          r={0.95}
          fill={YELLOW}
        />
      ))}
    </>
  ),
  [BridgeFiatCurrency.MXN]: (
    <>
      <Rect width={24} height={24} fill="#ffffff" />
      <Rect width={8} height={24} fill="#1f6e4c" />
      <Rect x={16} width={8} height={24} fill={RED} />
      <Circle cx={12} cy={12} r={2.4} fill="#8a6a3d" />
    </>
  ),
  [BridgeFiatCurrency.SGD]: (
    <>
      <Rect width={24} height={24} fill="#ffffff" />
      <Rect width={24} height={12} fill={RED} />
      <Path d="M9.5 2.6a3.6 3.6 0 1 0 0 6.8 4.2 4.2 0 0 1 0-6.8z" fill="#ffffff" />
    </>
  ),
  [BridgeFiatCurrency.HK]: (
    <>
      <Rect width={24} height={24} fill={RED} />
      {[0, 72, 144, 216, 288].map(turn => (
        <Path
          key={turn}
          d="M12 12c-2.6-2-2.4-5 0-6.4 1.6 2 1.6 4.4 0 6.4z"
          fill="#ffffff"
          transform={`rotate(${turn} 12 12)`}
        />
      ))}
    </>
  ),
  [BridgeFiatCurrency.TWD]: (
    <>
      <Rect width={24} height={24} fill={RED} />
      <Rect width={13} height={12} fill={BLUE} />
      <Circle cx={7} cy={6.4} r={2.6} fill="#ffffff" />
    </>
  ),
};

/** The flag of a currency. Undefined if there is none. */
export function FiatIcon({ name, size }: { name: BridgeFiatCurrency; size: number }) {
  const flag = FLAGS[name];
  // `FLAGS` is partial, so a currency without an entry draws nothing and takes up no space.
  if (!flag) return null;
  // The view box maps the 24 units to `size`, so the shapes need no arithmetic of their own. The
  // clip circle of radius 12 touches all four edges, and only the corners of the square are lost.
  return (
    <Svg width={size} height={size} viewBox="0 0 24 24">
      <Defs>
        <ClipPath id="disc">
          <Circle cx={12} cy={12} r={12} />
        </ClipPath>
      </Defs>
      <G clipPath="url(#disc)">{flag}</G>
    </Svg>
  );
}
