import { type ReactNode, type RefObject, useLayoutEffect, useState } from 'react';
import { ScrollView, useWindowDimensions, View } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { HeaderBtnType } from '@/ui/header/HeaderButton';
import { ThemeHeader } from '@/ui/header/ThemeHeader';
import { Text } from '@/ui/text/Text';
import { face } from '@/ui/theme/scale';
import { makeStyles, useTheme } from '@/ui/theme/useTheme';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import ModalView from './ModalView';

interface Content {
  title: string;
  content?: string;
}

export interface CommonModalController {
  showModal: (content: Content) => void;
}

export const useCommonModalRef = () => useVoidableRef<CommonModalController>();

interface Props {
  modalRef: RefObject<CommonModalController | undefined>;
  bottomSafeAreaDisabled?: boolean;
  /** Below the text. */
  contentElement?: ReactNode;
}

/** Explains something, until the person has read it. */
export function CommonModal({ modalRef, bottomSafeAreaDisabled, contentElement }: Props) {
  const styles = useStyles();
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const [visible, setVisible] = useState(false);
  const [{ title, content = '' }, setContent] = useState<Content>({ title: '' });
  const close = () => setVisible(false);

  useLayoutEffect(() => {
    modalRef.current = {
      showModal(next) {
        setContent(next);
        setVisible(true);
      },
    };
  });

  return (
    <ModalView
      visible={visible}
      onBackdropPress={close}
      bottomSafeAreaColor={colors.surface}
      bottomSafeAreaDisabled={bottomSafeAreaDisabled}
      label={title}
    >
      <View style={[styles.panel, { maxHeight: height * 0.85 }]}>
        <ThemeHeader
          title={title}
          titleStyle={styles.title}
          headerStyle={styles.header}
          headerBtnType={HeaderBtnType.close}
          onPressed={close}
          showBottomDivider={false}
        />
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={styles.body}
          showsVerticalScrollIndicator={false}
        >
          {!!content && <Text style={styles.text}>{content}</Text>}
          {contentElement}
        </ScrollView>
        <ContainedButton shape="rectangle" height={54} textKey="cmm_gotIt" onClicked={close} />
      </View>
    </ModalView>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  panel: {
    backgroundColor: colors.surface,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    paddingTop: 8,
    paddingHorizontal: 16,
    paddingBottom: 16,
  },
  header: { height: 48, backgroundColor: colors.transparent },
  title: { ...face.medium, fontSize: 20, lineHeight: 28, color: colors.text1 },
  scroll: { flexGrow: 0 },
  body: { gap: 16, paddingHorizontal: 8, paddingTop: 8, paddingBottom: 24 },
  text: { fontSize: 16, lineHeight: 22 },
}));
