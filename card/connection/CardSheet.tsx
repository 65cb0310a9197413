import type { PropsWithChildren } from 'react';
import { ScrollView, View } from 'react-native';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';

interface Props extends PropsWithChildren {
  visible: boolean;
  title: string;
}

/** Bottom sheet shown while a card is busy. It can't be dismissed by tapping outside. */
export function CardSheet({ visible, title, children }: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  return (
    <ModalView visible={visible} bottomSafeAreaColor={colors.surface} label={title}>
      <View style={styles.panel}>
        <Text variant="title" style={styles.title}>
          {title}
        </Text>
        {children}
      </View>
    </ModalView>
  );
}

/** What the sheet says. It scrolls if there isn't enough room, so that the button below it stays on the screen. */
export function CardSheetContent({ children }: PropsWithChildren) {
  const styles = useStyles();
  return (
    <ScrollView
      style={styles.scroll}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
    >
      {children}
    </ScrollView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  scroll: { flexGrow: 0, alignSelf: 'stretch' },
  content: { alignItems: 'center' },
  panel: {
    flexShrink: 1,
    alignItems: 'center',
    backgroundColor: colors.surface,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    paddingTop: space.xl,
    paddingHorizontal: edge.card,
    paddingBottom: space.m,
  },
  title: { textAlign: 'center', marginBottom: space.l },
}));
