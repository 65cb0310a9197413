/*
 * Lays out the introduction of one service: icon, name, tag and description in a scrolling area,
 * with the checkbox and button fixed below. It stores nothing and opens nothing itself. Closing
 * calls dismiss, while the button reports the state of the checkbox through onPressGo, and the
 * parent acts on it.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { CheckboxWithText } from '@/ui/alert/CheckboxWithText';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Sheet } from '@/ui/modal/Sheet';
import { Text } from '@/ui/text/Text';
import { corner, edge, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import type { ExplorerMenuItem } from '../explorerMenu';
import { ServiceIcon } from '../ServiceIcon';

interface Props {
  menuItem: ExplorerMenuItem;
  isModalVisible: boolean;
  dismiss: () => void;
  /**
   * Called only by the button. Closing the sheet goes through dismiss, which carries no choice.
   */
  onPressGo: (doNotShowAgain: boolean) => void;
}

/** Introduces an external service, and explains that it isn't operated by us. */
export function RecommendServiceDesModalView({ menuItem, isModalVisible, dismiss, onPressGo }: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  // ContentComponent takes precedence over content, and contentVerticalPadding applies only around
  // that component. The bank ramp uses 10 there; an undefined value adds no padding.
  const { title, tag, content, ContentComponent, contentVerticalPadding, IconSvg } = menuItem;
  // The sheet gets the name as its label but an empty title, because the visible heading is part
  // of the scrolling content below the icon.
  return (
    <Sheet visible={isModalVisible} label={title} title="" onClose={dismiss} style={styles.panel}>
      <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
        <ServiceIcon Icon={IconSvg} size={64} />
        <Text variant="title" role="heading" style={styles.centred}>
          {title}
        </Text>
        {!!tag && (
          <Text variant="supportStrong" color="text3" style={styles.tag}>
            {tag}
          </Text>
        )}
        {ContentComponent ? (
          <View style={{ paddingVertical: contentVerticalPadding }}>
            <ContentComponent />
          </View>
        ) : (
          <Text color="text2" style={styles.centred}>
            {content}
          </Text>
        )}
        <Text variant="support" color="text3" style={styles.centred}>
          {t('explorer_des_ofOthers')}
        </Text>
      </ScrollView>
      <Answer onPressGo={onPressGo} />
    </Sheet>
  );
}

/** Inside the sheet, so that the checkbox is reset whenever the sheet closes. */
function Answer({ onPressGo }: Pick<Props, 'onPressGo'>) {
  const styles = useStyles();
  // The choice is held here until the button hands it over, so ticking the box alone has no
  // lasting effect.
  const [isChecked, setIsChecked] = useState(false);
  return (
    <>
      <CheckboxWithText isChecked={isChecked} onPress={setIsChecked} />
      <ContainedButton
        textKey="explorer_btn_go"
        style={styles.button}
        testId="explorer_go"
        onClicked={() => onPressGo(isChecked)}
      />
    </>
  );
}

/**
 * A ScrollView grows to fill its parent by default; flexGrow 0 lets it stay as small as a short
 * text, so the buttons follow directly. The tag needs overflow hidden so that its background is
 * clipped to the rounded corners on iOS too.
 */
const useStyles = makeStyles(({ colors }) => ({
  panel: { paddingBottom: space.m },
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center', gap: space.s, paddingHorizontal: edge.text, paddingBottom: space.m },
  centred: { textAlign: 'center' },
  tag: {
    paddingHorizontal: space.xs,
    paddingVertical: space.xxs,
    borderRadius: corner.tick,
    overflow: 'hidden',
    backgroundColor: colors.surface3,
  },
  button: { marginHorizontal: edge.card, marginTop: space.xs },
}));
