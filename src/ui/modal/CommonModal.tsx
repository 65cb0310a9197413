/*
 * Shows a title and a text in a sheet that is opened by a function call instead of a prop. The
 * parent creates a ref with `useCommonModalRef` and passes it in, the component puts its functions
 * there, and `showModal` then stores the content and makes the sheet visible. Every way to close
 * it only sets `visible` to false.
 */
import { type ReactNode, type RefObject, useLayoutEffect, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { Text } from '@/ui/text/Text';
import { useTheme } from '@/ui/theme/useTheme';
import { useVoidableRef } from '@/utils/hooks/useVoidableRef';
import ModalView from './ModalView';
import { SheetPanel } from './SheetPanel';

interface Content {
  title: string;
  content?: string;
}

export interface CommonModalController {
  showModal: (content: Content) => void;
  /** For links in the content that open another screen. */
  closeModal: () => void;
}

export const useCommonModalRef = () => useVoidableRef<CommonModalController>();

interface Props {
  modalRef: RefObject<CommonModalController | undefined>;
  bottomSafeAreaDisabled?: boolean;
  /** Shown below the text. */
  contentElement?: ReactNode;
}

/** A sheet that explains something. */
export function CommonModal({ modalRef, bottomSafeAreaDisabled, contentElement }: Props) {
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const [visible, setVisible] = useState(false);
  // Closing doesn't clear this, so the last title and text stay until the next `showModal`
  // replaces them.
  const [{ title, content = '' }, setContent] = useState<Content>({ title: '' });
  const close = () => setVisible(false);

  // Runs after each render, as it has no dependency list. Being a layout effect of a child, it has
  // set the functions before the effects of the parent run, so the parent can open the sheet as
  // soon as it is mounted.
  useLayoutEffect(() => {
    modalRef.current = {
      showModal(next) {
        setContent(next);
        setVisible(true);
      },
      closeModal: close,
    };
  });

  // The panel takes at most 85% of the window's height, for example 680 of 800 points.
  return (
    <ModalView
      visible={visible}
      onBackdropPress={close}
      bottomSafeAreaColor={colors.surface}
      bottomSafeAreaDisabled={bottomSafeAreaDisabled}
      label={title}
    >
      <SheetPanel title={title} onClose={close} style={{ maxHeight: height * 0.85, paddingBottom: 16 }}>
        <ScrollView
          style={styles.scroll}
          contentContainerStyle={styles.body}
          showsVerticalScrollIndicator={false}
        >
          {!!content && <Text style={styles.text}>{content}</Text>}
          {contentElement}
        </ScrollView>
        <ContainedButton
          shape="rectangle"
          height={54}
          style={styles.button}
          textKey="cmm_gotIt"
          onClicked={close}
        />
      </SheetPanel>
    </ModalView>
  );
}

/**
 * `scroll` doesn't grow, so a short text gives a low sheet. A long one scrolls, while the title
 * and the button stay in place.
 */
const styles = StyleSheet.create({
  scroll: { flexGrow: 0 },
  body: { gap: 16, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 24 },
  button: { marginHorizontal: 16 },
  text: { fontSize: 16, lineHeight: 22 },
});
