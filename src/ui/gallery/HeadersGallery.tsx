/*
 * Shows the header components with short, long and missing parts, such as a header without a back
 * button. Their handlers write a word into one shared state, and the text at the end shows which
 * was pressed last.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { TextButton } from '@/ui/button/TextButton';
import { BackHeader } from '@/ui/header/BackHeader';
import { BaseHeader } from '@/ui/header/BaseHeader';
import { Header } from '@/ui/header/Header';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { HelpButton } from '@/ui/icon/HelpButton';
import { Text } from '@/ui/text/Text';

/**
 * The negative margin cancels the padding of 16 that the gallery puts around each section, so
 * headers reach the edges as on a real page. The long German titles show what happens when little
 * room is left beside the buttons.
 */
export function HeadersGallery() {
  // Two of the headers report the same word, `back`.
  const [pressed, setPressed] = useState('nothing');
  return (
    <View style={{ gap: 16, marginHorizontal: -16 }}>
      <ThemeHeader
        title="Send ETH"
        onPressed={() => setPressed('back')}
        rightButton={<HelpButton onPress={() => setPressed('help')} />}
      />
      <ThemeHeader
        title="Benachrichtigungseinstellungen für Transaktionen"
        headerBtnType={HeaderBtnType.close}
        onPressed={() => setPressed('close')}
        rightButton={<TextButton text="Filter" />}
        showBottomDivider={false}
      />
      <Header title="Header" headerBtnType={HeaderBtnType.cancel} onPressed={() => setPressed('cancel')} />
      <BackHeader title="Back header" divider="divider2" onBackPressed={() => setPressed('back header')} />
      <BackHeader
        title="Wallet erstellen"
        onBackPressed={() => setPressed('back')}
        rightComponent={<TextButton text="Überspringen" />}
      />
      <BackHeader title="Donaudampfschifffahrtsgesellschaft" onBackPressed={undefined} />
      <BaseHeader title="Ethereum" subtitle="Account 1" style={{ paddingVertical: 8 }} />
      <Text color="text3" style={{ paddingHorizontal: 16 }}>
        Pressed: {pressed}
      </Text>
    </View>
  );
}
