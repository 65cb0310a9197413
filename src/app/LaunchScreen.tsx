import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import Svg, { Path } from 'react-native-svg';
import { StatusBar } from '@/platform/statusBar';
import { softWalletColors, softwareWalletColors } from '@/ui/theme/colors';
import { edge, space, textStyle } from '@/ui/theme/scale';

const SHIELD = 'M32 2 58 12v20c0 16-11 26-26 30C17 58 6 48 6 32V12z';

interface Props {
  /** Why the application can't start. */
  obstacle?: string;
  /** The buttons below the reason. */
  children?: ReactNode;
}

/**
 * Shown until the application knows its wallets, so it always has the software wallet's background. If the start fails,
 * it stays and shows the reason.
 */
export function LaunchScreen({ obstacle, children }: Props) {
  const width = useWindowDimensions().width * 0.6;
  return (
    <ScrollView style={styles.screen} contentContainerStyle={styles.content}>
      <StatusBar barStyle="dark-content" />
      <Svg width={width} height={width / 3} viewBox="0 0 64 64" accessibilityLabel="Quendalion">
        <Path d={SHIELD} fill="#ffbf00" />
      </Svg>
      {!!obstacle && <Text style={styles.text}>{obstacle}</Text>}
      {!!children && <View style={styles.buttons}>{children}</View>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: softwareWalletColors.background },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center' },
  text: {
    maxWidth: 320,
    marginTop: space.l,
    paddingHorizontal: edge.text,
    ...textStyle.body,
    textAlign: 'center',
    color: softWalletColors.text1,
  },
  buttons: {
    alignSelf: 'stretch',
    gap: space.s,
    marginTop: space.l,
    paddingHorizontal: edge.card,
  },
});
