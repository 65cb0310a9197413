import { type PropsWithChildren, type ReactNode, useState } from 'react';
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
  // A shorter text takes as much room as the one before, so that the sheet doesn't move.
  const [room, setRoom] = useState(0);
  return (
    <>
      <CardSheetContent>
        {children}
        <View
          style={[styles.texts, { minHeight: room }]}
          onLayout={({ nativeEvent }) => setRoom(taken => Math.max(taken, nativeEvent.layout.height))}
        >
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
