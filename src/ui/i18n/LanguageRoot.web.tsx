import type { ComponentType, ReactNode } from 'react';
import { View, type ViewProps } from 'react-native';
import { i18n } from './i18n';

/** Known to browsers alone: screen readers take the voice from it, and start and end of every style follow it. */
type Spoken = ViewProps & { lang: string };
const SpokenView = View as unknown as ComponentType<Spoken>;

export function LanguageRoot({ children }: { children: ReactNode }) {
  return (
    <SpokenView lang={i18n.locale} style={{ flex: 1 }}>
      {children}
    </SpokenView>
  );
}
