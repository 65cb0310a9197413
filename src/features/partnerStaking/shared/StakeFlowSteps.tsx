/** The steps of a deposit that needs an authorisation first. */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import { WarningMessageView } from '@/features/send/form/WarningMessageView';
import { isLaidOutRightToLeft } from '@/platform/locale';
import { ContainedButton } from '@/ui/button/ContainedButton';
import { i18n } from '@/ui/i18n/i18n';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { Icon } from '@/ui/icon/Icon';
import { Text } from '@/ui/text/Text';
import { space } from '@/ui/theme/scale';
import { Touchable } from '@/ui/touchable/Touchable';

/** In order: steps with a lower number than the current one are done. */
export enum StakeStepId {
  /**
   * The members after this one count up from it, so `Staking` is 2 and `Done` is 3. The views
   * compare these numbers, so a new step has to be inserted at its place in the sequence.
   */
  Authorizing = 1,
  Staking,
  /**
   * Isn't among the steps built below. As the current id, it is higher than both of them, so both
   * get a check mark.
   */
  Done,
}

export interface UiStakeFlowStep {
  id: StakeStepId;
  title: string;
  infoIconVisible?: boolean;
}

export interface UiStakeFlowStepsInfo {
  currentStepId: StakeStepId;
  /**
   * Drawn in the order of the array, while the state of each step comes from its id. The ids
   * should therefore ascend, or the arrows would contradict the check marks.
   */
  steps: readonly UiStakeFlowStep[];
}

export const UiStakeFlowStepsInfoMapper = {
  // The titles are translated when this is called, and not through a hook. They keep the language
  // of that moment until it is called again.
  getUiStakeFlowStepsInfo: (currentStepId: StakeStepId): UiStakeFlowStepsInfo => ({
    currentStepId,
    steps: [
      { id: StakeStepId.Authorizing, title: i18n.t('sk_addStake_des_authorizeStep'), infoIconVisible: true },
      { id: StakeStepId.Staking, title: i18n.t('sk_0_button_title_addStake_btc') },
    ],
  }),
};

interface StepsProps extends UiStakeFlowStepsInfo {
  onPressInfoIcon?: (id: StakeStepId) => void;
}

export function FlowStepsView({ currentStepId, steps, onPressInfoIcon }: StepsProps) {
  const { t } = useTranslation();
  // The arrow is a text character, which a right-to-left layout doesn't mirror, so the matching
  // one is chosen here. It is hidden from screen readers.
  return (
    <View style={styles.steps}>
      {steps.map(({ id, title, infoIconVisible }, index) => {
        // A step has been reached when the current id is equal or higher. With `Staking` (2) as
        // the current step, 2 >= 1 and 2 >= 2 both hold, so both steps get the stronger colour. An
        // arrow takes the colour of the step after it.
        const color = currentStepId >= id ? 'text2' : 'text4';
        // Strictly higher, so the current step has no check mark yet: at `Staking`, 2 > 1 marks
        // the authorisation as done, but 2 > 2 is false. A done step also loses its help button.
        const isDone = currentStepId > id;
        // A step yields two siblings, the arrow and the label, that the wrapping row lays out
        // directly. The long form of `Fragment` is needed because `<>` can't carry a key.
        return (
          <Fragment key={id}>
            {index > 0 && (
              <Text variant="support" color={color} aria-hidden>
                {isLaidOutRightToLeft() ? '←' : '→'}
              </Text>
            )}
            <View style={styles.step}>
              {isDone && <Icon name="check" size={16} color="success" label={t('cmm_done')} />}
              <Text variant="support" color={color}>
                {title}
              </Text>
              {infoIconVisible && !isDone && (
                <Touchable
                  aria-label={`${title}: ${t('cmm_help')}`}
                  hitSlop={24}
                  onPress={() => onPressInfoIcon?.(id)}
                >
                  <Icon name="info" size={16} color="text1" />
                </Touchable>
              )}
            </View>
          </Fragment>
        );
      })}
    </View>
  );
}

interface Props {
  uiStakeFlowStepsInfo: UiStakeFlowStepsInfo;
  isInsLossWarningVisible: boolean;
  /**
   * Decided by the parent. The current step changes the button's text, but doesn't disable it.
   */
  buttonDisabled: boolean;
  loading?: boolean;
  onPressInfoIcon: (id: StakeStepId) => void;
  onPressConfirm: () => void;
}

/** The button's action is that of the current step. */
export function FlowStepsViewWithButton({
  uiStakeFlowStepsInfo: { currentStepId, steps },
  isInsLossWarningVisible,
  buttonDisabled,
  loading,
  onPressInfoIcon,
  onPressConfirm,
}: Props) {
  const { t } = useTranslation();
  // The button reuses this step's title unless the current step is `Staking`, which has its own
  // text. If the list has no such step, the general text for continuing is used.
  const authorizing = steps.find(({ id }) => id === StakeStepId.Authorizing);
  return (
    <>
      {isInsLossWarningVisible && <WarningMessageView />}
      <FlowStepsView currentStepId={currentStepId} steps={steps} onPressInfoIcon={onPressInfoIcon} />
      <ContainedButton
        text={
          currentStepId === StakeStepId.Staking
            ? t('sk_0_button_title_addStake_btc')
            : (authorizing?.title ?? t('btn_continue'))
        }
        testId="staking_confirm"
        disabled={buttonDisabled}
        loading={loading}
        onClicked={onPressConfirm}
      />
    </>
  );
}

/**
 * No theme colours are needed, so one static sheet serves all renders. The components above can
 * use it because they read it when they render, after the module has loaded.
 */
const styles = StyleSheet.create({
  steps: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    gap: space.xxs,
    paddingHorizontal: space.xs,
  },
  step: { flexDirection: 'row', alignItems: 'center', gap: 2 },
});
