import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { LiveText } from '@/ui/status/Live';
import { space } from '@/ui/theme/scale';
import { CardSheetContent } from './CardSheet';

interface Props extends PropsWithChildren {
  text: string;
  onCancel: () => void;
}

/** What a card's sheet shows while something is going on: a picture, what it is, and a button to cancel. */
export function CardProgress({ text, onCancel, children }: Props) {
  return (
    <>
      <CardSheetContent>
        {children}
        <LiveText color="text2" numeric style={styles.text} role="status">
          {text}
        </LiveText>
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
  text: { textAlign: 'center', marginTop: space.m, marginBottom: space.l, marginHorizontal: space.m },
  button: { alignSelf: 'stretch' },
});
