/*
 * Renders the dialogs of the staking page from the state kept in the actions. Each dialog has a
 * value of its own there: if set, the dialog is open and the value says what it is about;
 * undefined closes it. Answers go back to the actions, which carry out the step.
 */
import type { CoinType } from '@/coins/coinType.table';
import { getSymbol } from '@/services/coins/coinLookup';
import { ActionSheet } from '@/ui/actionSheet/ActionSheet';
import { Alert } from '@/ui/alert/Alert';
import { useTranslation } from '@/ui/i18n/useTranslation';
import { toShownFee } from '@/ui/numbers/shownAmount';
import { getLeastToEarn } from './amountRules';
import { DelegationSelectorModal } from './DelegationSelectorModal';
import type { StakedCoin } from './useStakedCoin';
import type { StakingActions } from './useStakingActions';
import { textFor } from './words';

interface Props {
  coinType: CoinType;
  coin: StakedCoin;
  actions: StakingActions;
}

/** The dialogs of the staking page: questions and explanations before something is signed. */
export function StakingQuestions({ coinType, coin: { wallet, offer, validators }, actions }: Props) {
  const { t } = useTranslation();
  // These values are fixed for one render. A handler can therefore clear the state and still read
  // the value that it was opened with.
  const { question, setQuestion, unfinished, setUnfinished, obstacle, setObstacle, small, setSmall } =
    actions;
  const symbol = getSymbol(coinType);
  // Undefined as long as there is no offer; the deposit note is then left out.
  const stakeRule = offer?.stakeRule;
  // Shared by the cancel button, the single button of an obstacle without a remedy, and the remedy
  // itself.
  const close = () => setObstacle(undefined);
  return (
    <>
      {wallet && (
        <DelegationSelectorModal
          question={question}
          wallet={wallet}
          lockedDays={validators[0]?.lockedDays ?? 0}
          depositFee={stakeRule?.depositFee}
          onClose={() => setQuestion(undefined)}
          onExecute={(position, amount) => question && actions.execute(question.action, position, amount)}
        />
      )}
      <ActionSheet
        title={t('staking_continue_title')}
        isModalVisible={!!unfinished}
        dismiss={() => setUnfinished(undefined)}
        actions={[
          {
            key: 'nominate',
            title: t('staking_continue_nominate'),
            description: t('staking_continue_nominate_des'),
          },
          {
            key: 'unstake',
            title: t('staking_continue_unstake'),
            description: t('staking_continue_unstake_des'),
          },
        ]}
        onActionClicked={key => {
          // The sheet stays mounted while closed, so a press may find no position.
          if (!unfinished) return;
          // Returns early and leaves the state as it is; only the unstake path clears it here.
          if (key === 'nominate') return actions.finish(unfinished);
          setUnfinished(undefined);
          // Unstakes the full amount without asking for one: a position of 10 coins is sent with
          // 10. The result isn't awaited.
          void actions.execute('unstake', unfinished, unfinished.amount);
        }}
      />
      <Alert
        isVisible={!!obstacle}
        title={obstacle && t(obstacle.title)}
        message={obstacle && t(textFor(coinType, obstacle.message))}
        {...(obstacle?.remedy
          ? {
              leftButtonText: t('btn_cancel'),
              onLeftButtonClicked: close,
              rightButtonText: t(obstacle.remedy.textKey),
              onRightButtonClicked: () => {
                // Comes before the next step. If that step set an obstacle of its own, closing
                // afterwards would clear it again.
                close();
                // A remedy is either 'vote' or, in every other case, leads to unstaking.
                if (obstacle.remedy?.press === 'vote') actions.vote();
                else actions.press('unstake');
              },
            }
          : { centerButtonText: t('cmm_gotIt'), onCenterButtonClicked: close })}
      />
      <Alert
        isVisible={!!small}
        title={t('staking_alert_dotMore_title')}
        message={t('staking_alert_dotMore_des', {
          amount: toShownFee(getLeastToEarn(coinType, stakeRule)?.toFixed()),
          symbol,
        })}
        leftButtonText={t('btn_cancel')}
        onLeftButtonClicked={() => setSmall(undefined)}
        rightButtonText={t('staking_alert_dotMore_btn')}
        onRightButtonClicked={() => {
          // Closes the alert before more coins are added; the position is still at hand in this
          // render's value.
          setSmall(undefined);
          if (small) actions.addMissing(small);
        }}
      />
    </>
  );
}
