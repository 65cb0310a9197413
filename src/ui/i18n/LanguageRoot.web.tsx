import type { ComponentType, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { i18n } from './i18n';

/** Known to browsers alone: screen readers take the voice from it, and start and end of every style follow it. */
type Spoken = ViewProps & { lang: string };
const SpokenView = View as unknown as ComponentType<Spoken>;

/** Where lines end in what is written without spaces, or with few: between phrases, not within a word. */
const lineEnds: Record<string, object> = { ja: { wordBreak: 'auto-phrase' }, ko: { wordBreak: 'keep-all' } };

export function LanguageRoot({ children }: { children: ReactNode }) {
  return (
    <SpokenView lang={i18n.locale} style={[{ flex: 1 }, lineEnds[i18n.locale]]}>
      {children}
    </SpokenView>
  );
}
