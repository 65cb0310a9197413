/** One scale for everything that is drawn. A screen takes its measures from here or from the kit's components. */
import type { TextStyle } from 'react-native';

export const space = { xxs: 4, xs: 8, s: 12, m: 16, l: 24, xl: 32, xxl: 48 } as const;

/** How far things stand from the edge of the screen. */
export const edge = { text: 24, card: 16 } as const;

export const corner = { tick: 4, input: 12, button: 14, card: 16, sheet: 24, round: 999 } as const;

export const height = { row: 72, input: 56, button: 54, header: 48, touch: 44 } as const;

/** The faces of Inter by weight; where Inter lacks a script, the system's face steps in. */
export const face = {
  regular: 'Inter_400Regular',
  medium: 'Inter_500Medium',
  semibold: 'Inter_600SemiBold',
  bold: 'Inter_700Bold',
} as const;

const type = (fontFamily: string, fontSize: number, lineHeight: number, letterSpacing = 0) =>
  ({ fontFamily, fontSize, lineHeight, letterSpacing }) as const satisfies TextStyle;

/** Large sizes are set tighter. */
export const textStyle = {
  /** The one number of a screen. */
  figure: type(face.bold, 40, 48, -1.2),
  title: type(face.bold, 22, 28, -0.4),
  heading: type(face.semibold, 17, 24, -0.2),
  body: type(face.regular, 15, 22),
  bodyStrong: type(face.semibold, 15, 22),
  support: type(face.regular, 13, 18),
  supportStrong: type(face.medium, 13, 18),
  label: type(face.medium, 11, 14),
} as const;

/** Digits of one width, wherever numbers stand under or replace each other. */
export const tabular: TextStyle = { fontVariant: ['tabular-nums'] };

export const motion = {
  appearMs: 200,
  leaveMs: 150,
  /** cubic-bezier(0.2, 0, 0, 1) */
  curve: [0.2, 0, 0, 1],
} as const;
