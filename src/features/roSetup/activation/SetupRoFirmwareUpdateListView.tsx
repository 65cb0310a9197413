/*
 * Draws the list of cards with their update status. It keeps no state: everything shown comes from
 * the props, and presses go back through the callbacks. A completed card has a check mark in place
 * of its button, so its update can't be started again from here.
 */
import { View } from 'react-native';
import { TitleSection } from '@/features/cardSetup/TitleSection';
import { TextButton } from '@/ui/button/TextButton';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Row } from '@/ui/list/Row';
import { SetupPage } from '@/ui/setupPage/SetupPage';
import { corner, height, space } from '@/ui/theme/scale';
import { makeStyles } from '@/ui/theme/useTheme';
import { CardType } from '@/utils/cardId';
import type { UpdateStatus } from './firmwareUpdateListState';

interface Props {
  /**
   * Shown in the given order. The ID is both the row's title and its React key, so it must be
   * unique in the list.
   */
  cards: { cardId: string; status: UpdateStatus }[];
  /**
   * While false, the button stays visible but disabled.
   */
  isNextEnabled: boolean;
  /**
   * Gets the ID of the pressed row, by which the owner looks up the card.
   */
  onPressUpdate: (cardId: string) => void;
  onPressNext: () => void;
  onPressBack: () => void;
}

export function SetupRoFirmwareUpdateListView(props: Props) {
  const { t } = useTranslation();
  const styles = useStyles();
  return (
    <SetupPage
      goBack={props.onPressBack}
      buttonTextKey="btn_next"
      isButtonDisabled={!props.isNextEnabled}
      onButtonClicked={props.onPressNext}
    >
      <TitleSection title={t('setupRoFwUpdate_title')} desc={t('setupRoFwUpdate_des')} />
      <View style={{ gap: space.s }}>
        {props.cards.map(({ cardId, status }) => (
          <Row
            key={cardId}
            title={cardId}
            buttons={
              status === 'completed' ? (
                <Icon
                  name="circle-check"
                  color="success"
                  label={t('firmwareUpdate_des_latestNoltSE', { cardType: CardType.RO })}
                />
              ) : (
                <TextButton
                  height={height.touch}
                  text={t('setupRoFwUpdate_btn_update')}
                  onClicked={() => props.onPressUpdate(cardId)}
                />
              )
            }
            inset={space.m}
            style={styles.card}
          />
        ))}
      </View>
    </SetupPage>
  );
}

const useStyles = makeStyles(({ colors }) => ({
  card: { borderRadius: corner.card, backgroundColor: colors.surface },
}));
