import { ScrollView, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { Icon } from '@/ui/icon/Icon';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import type { UiDetailItem } from '../confirmation/detailItems';
import { TransactionDetailCard } from '../confirmation/TransactionDetailCard';

interface Props {
  visible: boolean;
  titleText?: string;
  subtitleText?: string;
  hintText?: string;
  buttonText: string;
  detailItems: readonly UiDetailItem[];
  /** For a recipient that is no contact yet. */
  onPressAddNewContact?: () => void;
  onPressReturn: () => void;
}

/** It is out. What went where, and how to find it again. */
export function TxSendView({
  visible,
  titleText = '',
  subtitleText = '',
  hintText = '',
  buttonText,
  detailItems,
  onPressAddNewContact,
  onPressReturn,
}: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  return (
    <ModalView visible={visible} label={titleText || subtitleText} bottomSafeAreaColor={colors.surface}>
      <View style={styles.panel}>
        <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
          <View style={styles.mark}>
            <Icon name="check" size={32} color="success" />
          </View>
          {!!titleText && (
            <Text variant="title" style={styles.centred}>
              {titleText}
            </Text>
          )}
          {!!subtitleText && (
            <Text variant="title" testID="tx_send_result_subtitle" style={styles.centred}>
              {subtitleText}
            </Text>
          )}
          <TransactionDetailCard items={detailItems} />
          {onPressAddNewContact && (
            <TextButton textKey="tx_btn_addContact" onClicked={onPressAddNewContact} />
          )}
          {!!hintText && (
            <Text variant="support" color="text3" style={styles.centred}>
              {hintText}
            </Text>
          )}
        </ScrollView>
        <ContainedButton testId="tx_send_done_btn" text={buttonText} onClicked={onPressReturn} />
      </View>
    </ModalView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  panel: {
    maxHeight: 716,
    paddingHorizontal: edge.card,
    paddingBottom: space.m,
    gap: space.m,
    borderTopLeftRadius: corner.sheet,
    borderTopRightRadius: corner.sheet,
    backgroundColor: colors.surface,
  },
  content: { paddingTop: space.xl, gap: space.m },
  mark: {
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: 64,
    height: 64,
    borderRadius: corner.round,
    backgroundColor: colors.statusBarBgSuccess,
  },
  centred: { textAlign: 'center' },
}));
