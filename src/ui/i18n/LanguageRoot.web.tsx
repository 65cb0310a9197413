import { type ComponentType, type ReactNode, useSyncExternalStore } from 'react';
import { View, type ViewProps } from 'react-native';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { i18n } from './i18n';

/** Only for browsers: it sets the voice of screen readers, and the sides of start and end in styles. */
type Spoken = ViewProps & { lang: string; dir: 'ltr' | 'rtl' };
const SpokenView = View as unknown as ComponentType<Spoken>;

/** Languages with few or no spaces: break lines between phrases and not inside words. */
const lineEnds: Record<string, object> = { ja: { wordBreak: 'auto-phrase' }, ko: { wordBreak: 'keep-all' } };

export function LanguageRoot({ children }: { children: ReactNode }) {
  const locale = useSyncExternalStore(i18n.subscribe, () => i18n.locale);
  const isRTL = useSyncExternalStore(i18n.subscribe, isLaidOutRightToLeft);
  return (
    <SpokenView lang={locale} dir={isRTL ? 'rtl' : 'ltr'} style={[{ flex: 1 }, lineEnds[locale]]}>
      {children}
    </SpokenView>
  );
}
