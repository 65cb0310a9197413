import * as Clipboard from 'expo-clipboard';
import { ScrollView, View } from 'react-native';
import { openExternalUrl } from '@/platform/links';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import ModalView from '@/ui/modal/ModalView';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { useShowToast } from '@/ui/toast/useShowToast';
import { Touchable } from '@/ui/touchable/Touchable';
import type { SentDetailItem } from './detailItems';

interface Props {
  visible: boolean;
  titleText?: string;
  subtitleText?: string;
  hintText?: string;
  buttonText: string;
  detailItems: readonly SentDetailItem[];
  /** For a recipient that is no contact yet. */
  onPressAddNewContact?: (address: string) => void;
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
          <View style={styles.card}>
            {detailItems.map(item => (
              <SentRow key={item.titleKey} item={item} onPressAddNewContact={onPressAddNewContact} />
            ))}
          </View>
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

interface RowProps {
  item: SentDetailItem;
  onPressAddNewContact?: (address: string) => void;
}

/** A press copies the content, which stands there whole. */
function SentRow({ item, onPressAddNewContact }: RowProps) {
  const styles = useStyles();
  const { t } = useTranslation();
  const showToast = useShowToast();
  const { content, contentLabel, isFromAddress, url } = item;
  const copy = () => Clipboard.setStringAsync(content).then(() => showToast(t('copied')));
  return (
    <View style={styles.row}>
      <Text color="text3" style={styles.title}>
        {t(item.titleKey)}
      </Text>
      <View style={styles.body}>
        <Touchable aria-label={`${t(item.titleKey)} ${content}`} onPress={copy}>
          {!!contentLabel && (
            <Text variant="bodyStrong" style={styles.end}>
              {contentLabel}
            </Text>
          )}
          <Text
            variant={contentLabel ? 'support' : 'body'}
            color={contentLabel ? 'text3' : 'text1'}
            style={styles.end}
          >
            {content}
          </Text>
        </Touchable>
        {!!url && <TextButton textKey="tx_btn_explorer" onClicked={() => openExternalUrl(url)} />}
        {isFromAddress === false && !contentLabel && onPressAddNewContact && (
          <TextButton textKey="tx_btn_addContact" onClicked={() => onPressAddNewContact(content)} />
        )}
      </View>
    </View>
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
  card: { borderRadius: corner.card, paddingHorizontal: space.m, backgroundColor: colors.surface2_v2 },
  row: { flexDirection: 'row', gap: space.m, paddingVertical: space.s },
  title: { width: 80 },
  body: { flex: 1, alignItems: 'flex-end', gap: space.xs },
  end: { textAlign: 'right' },
}));
