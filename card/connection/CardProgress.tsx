import type { PropsWithChildren, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { LiveText } from '@/ui/status/Live';
import { space } from '@/ui/theme/scale';
import { CardSheetContent } from './CardSheet';

interface Props extends PropsWithChildren {
  text: string;
  /** Stands below the text. */
  hint?: ReactNode;
  onCancel: () => void;
}

/** What a card's sheet shows while something is going on: a picture, what it is, and a button to cancel. */
export function CardProgress({ text, hint, onCancel, children }: Props) {
  return (
    <>
      <CardSheetContent>
        {children}
        <View style={styles.texts}>
          <LiveText color="text2" numeric style={styles.text} role="status">
            {text}
          </LiveText>
          {hint}
        </View>
      </CardSheetContent>
      <ContainedButton
        style={styles.button}
        color="secondary"
        onColor="onSecondary"
        textKey="cancel"
        onClicked={onCancel}
      />
    </>
  );
}

const styles = StyleSheet.create({
  texts: { marginTop: space.m, marginBottom: space.l, marginHorizontal: space.m },
  text: { textAlign: 'center' },
  button: { alignSelf: 'stretch' },
});
