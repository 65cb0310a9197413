import type { ComponentType, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { i18n } from './i18n';

/** Only for browsers: it sets the voice of screen readers, and the sides of start and end in styles. */
type Spoken = ViewProps & { lang: string };
const SpokenView = View as unknown as ComponentType<Spoken>;

/** Languages with few or no spaces: break lines between phrases and not inside words. */
const lineEnds: Record<string, object> = { ja: { wordBreak: 'auto-phrase' }, ko: { wordBreak: 'keep-all' } };

export function LanguageRoot({ children }: { children: ReactNode }) {
  return (
    <SpokenView lang={i18n.locale} style={[{ flex: 1 }, lineEnds[i18n.locale]]}>
      {children}
    </SpokenView>
  );
}
