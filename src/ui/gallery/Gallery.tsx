/** The UI kit on one page, in all states, including components that no page uses at the moment. */
import { type ComponentType, use, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { setLayoutDirection } from '@/platform/locale';
import { TextButton } from '@/ui/button/TextButton';
import { i18n } from '@/ui/i18n/i18n';
import { LanguageRoot } from '@/ui/i18n/LanguageRoot';
import { OverlayHost } from '@/ui/overlay/OverlayHost';
import { Text } from '@/ui/text/Text';
import { loadFonts } from '@/ui/theme/loadFonts';
import { hardWalletTheme, softWalletTheme } from '@/ui/theme/theme';
import { ThemeContext } from '@/ui/theme/useTheme';
import { WalletModeContext } from '@/ui/theme/WalletModeContext';
import { ToastProviderWrapper } from '@/ui/toast/ToastProviderWrapper';
import { WalletMode } from '@/utils/cardId';
import { AddressGallery } from './AddressGallery';
import { AmountGallery } from './AmountGallery';
import { ButtonsGallery } from './ButtonsGallery';
import { CoinGallery } from './CoinGallery';
import { ColorsGallery } from './ColorsGallery';
import { ControlsGallery } from './ControlsGallery';
import { DetailGallery } from './DetailGallery';
import { HeadersGallery } from './HeadersGallery';
import { IconsGallery } from './IconsGallery';
import { InputsGallery } from './InputsGallery';
import { ListGallery } from './ListGallery';
import { MarkdownGallery } from './MarkdownGallery';
import { OverlaysGallery } from './OverlaysGallery';
import { RowGallery } from './RowGallery';
import { TabGallery } from './TabGallery';
import { TextsGallery } from './TextsGallery';
import { WebPageGallery } from './WebPageGallery';

/** Each section shows one group of components. */
const SECTIONS: Record<string, ComponentType> = {
  Texts: TextsGallery,
  Buttons: ButtonsGallery,
  Controls: ControlsGallery,
  Inputs: InputsGallery,
  Amounts: AmountGallery,
  Headers: HeadersGallery,
  Icons: IconsGallery,
  Colours: ColorsGallery,
  Overlays: OverlaysGallery,
  Tabs: TabGallery,
  Rows: RowGallery,
  Lists: ListGallery,
  Details: DetailGallery,
  Coins: CoinGallery,
  Markdown: MarkdownGallery,
  Addresses: AddressGallery,
  WebPage: WebPageGallery,
};

/**
 * Started once, while the module loads, because `use` needs the same promise on every render.
 * `init` comes first, since `i18n.locale` is the fallback when the address names no language.
 */
const languageOfAddress = i18n
  .init()
  .then(() => speak(new URLSearchParams(location.search).get('language') ?? i18n.locale));
// Not awaited: the page may render before the fonts have loaded.
void loadFonts();

/**
 * Shows all components of the UI kit in all their states. Only part of builds with simulators.
 * `/gallery?section=Buttons&theme=light&language=ar` opens one section with these settings.
 */
export function Gallery() {
  // Suspends the gallery until the texts of the first language are there, so a `Suspense` boundary
  // is needed above it.
  const firstLanguage = use(languageOfAddress);
  // The address is read for the first render only, and the buttons don't write back to it.
  // `setView` replaces the whole object, so each call must pass all three values. This state sits
  // above `LanguageRoot`, whose key mounts everything below it again when the language changes, so
  // the section and the theme survive that while the state inside the sections is lost.
  const [{ section, isLight, language }, setView] = useState(() => ({
    ...readAddress(),
    language: firstLanguage,
  }));
  // `?section=Buttons` gives `['Buttons']`. Without a section, all of them follow in the order of
  // the table.
  const shown = section ? [section] : Object.keys(SECTIONS);
  // The wallet mode below depends on `isLight` too, so theme and mode change together: light goes
  // with the software wallet, dark with the hardware wallet.
  const theme = isLight ? softWalletTheme : hardWalletTheme;
  return (
    <GestureHandlerRootView style={{ flex: 1 }}>
      <WalletModeContext value={isLight ? WalletMode.Software : WalletMode.Hardware}>
        <ThemeContext value={theme}>
          <SafeAreaProvider>
            <ToastProviderWrapper>
              {/* Components read their texts while rendering, so another language renders them again. */}
              <LanguageRoot key={language}>
                <OverlayHost>
                  <ScrollView style={{ backgroundColor: theme.colors.background }}>
                    <View style={{ flexDirection: 'row', justifyContent: 'space-between', padding: 16 }}>
                      <TextButton
                        text={isLight ? 'Light' : 'Dark'}
                        onClicked={() => setView({ section, language, isLight: !isLight })}
                      />
                      <TextButton
                        text={language === 'ar' ? 'Arabic' : 'English'}
                        onClicked={() =>
                          void speak(language === 'ar' ? 'en' : 'ar').then(next =>
                            setView({ section, isLight, language: next }),
                          )
                        }
                      />
                    </View>
                    <View style={{ gap: 48, paddingBottom: 48 }}>
                      {shown.map(name => {
                        // The name needs its capital, as JSX takes a lower-case tag for a built-in
                        // element. For a section of the address that isn't in the table this is
                        // undefined, and just the title is shown.
                        const Section = SECTIONS[name];
                        return (
                          <View key={name} style={{ gap: 16, paddingHorizontal: 16 }} testID={name}>
                            <Text variant="title">{name}</Text>
                            {Section && <Section />}
                          </View>
                        );
                      })}
                    </View>
                  </ScrollView>
                </OverlayHost>
              </LanguageRoot>
            </ToastProviderWrapper>
          </SafeAreaProvider>
        </ThemeContext>
      </WalletModeContext>
    </GestureHandlerRootView>
  );
}

/**
 * Returns the language that it was given, so that callers can store it once the switch is done. If
 * the state changed earlier, the new `LanguageRoot` would render with the old texts. Both the
 * first load and the language button go through here.
 */
async function speak(language: string): Promise<string> {
  await i18n.switchLanguage(language);
  // Set on every switch, also with false, because going from Arabic back to English must restore
  // the direction from left to right.
  setLayoutDirection(language === 'ar');
  return language;
}

/**
 * Without a `section` the value is null, which shows all sections. A theme other than `light`, or
 * none, means dark.
 */
function readAddress() {
  const address = new URLSearchParams(location.search);
  return { section: address.get('section'), isLight: address.get('theme') === 'light' };
}
