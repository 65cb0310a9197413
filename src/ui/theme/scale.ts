/** The sizes for the whole UI. Screens use these or the components of the UI kit. */
import type { TextStyle } from 'react-native';
import { getPhoneLocales } from '@/platform/locale';
import { fontFamily } from './fontFamily';

export const space = { xxs: 4, xs: 8, s: 12, m: 16, l: 24, xl: 32, xxl: 48 } as const;

/** The distance of texts and cards from the edge of the screen. */
export const edge = { text: 24, card: 16 } as const;

export const corner = { tick: 4, input: 12, button: 14, card: 16, sheet: 24, round: 999 } as const;

export const height = { row: 72, input: 56, button: 54, header: 48, touch: 44 } as const;

const weight = <W extends TextStyle['fontWeight']>(fontWeight: W) => ({ fontFamily, fontWeight }) as const;

/**
 * The font weights, to use in a style: `{ ...face.semibold, fontSize: 16 }`. Scripts that Inter doesn't
 * support use the system font in the same weight.
 */
export const face = {
  regular: weight('400'),
  medium: weight('500'),
  semibold: weight('600'),
  bold: weight('700'),
} as const;

type Face = (typeof face)[keyof typeof face];

/** Thai and Arabic write marks above their letters, which Android cuts off in lines of the usual height. */
export const leastLine = /^(th|ar)$/.test(getPhoneLocales()[0]?.languageCode ?? '') ? 1.5 : 1;

const type = (weightOfFace: Face, fontSize: number, lineHeight: number, letterSpacing = 0) =>
  ({
    ...weightOfFace,
    fontSize,
    lineHeight: Math.max(lineHeight, Math.ceil(fontSize * leastLine)),
    letterSpacing,
  }) as const satisfies TextStyle;

/** Large sizes have less letter spacing. */
export const textStyle = {
  /** The main number of a screen. */
  figure: type(face.bold, 40, 48, -1.2),
  title: type(face.bold, 22, 28, -0.4),
  heading: type(face.semibold, 17, 24, -0.2),
  body: type(face.regular, 15, 22),
  bodyStrong: type(face.semibold, 15, 22),
  support: type(face.regular, 13, 18),
  supportStrong: type(face.medium, 13, 18),
  label: type(face.medium, 11, 14),
} as const;

/** Digits of equal width, for numbers that are aligned or that change. */
export const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

export const motion = {
  appearMs: 200,
  leaveMs: 150,
  /** cubic-bezier(0.2, 0, 0, 1) */
  curve: [0.2, 0, 0, 1],
} as const;
