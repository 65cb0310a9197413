/** How requests on Tezos are shown. */
import { i18n } from '@/ui/i18n/i18n';
import type { TextKey } from '@/ui/i18n/translations';
import { BaseDisplayAdapter } from '../wallet/displayAdapter';
import { DefaultEventAdapter } from '../wallet/eventAdapter';
import { CardDisplayType, UiDisplayType } from '../wallet/kinds';
import { ServiceAction, StakeAction } from '../wallet/stakeAction';
import { XtzDataType, type XtzRawData } from './xtzRawData';

interface Presentation {
  card: CardDisplayType;
  ui: UiDisplayType;
  /** What is staked stays where it is. */
  note?: TextKey;
}

const PRESENTATIONS: Partial<Record<string, Presentation>> = {
  [XtzDataType.transfer]: { card: CardDisplayType.CoinSymbol, ui: UiDisplayType.Transfer },
  [XtzDataType.reveal]: { card: CardDisplayType.Reveal, ui: UiDisplayType.Transfer },
  [XtzDataType.delegate]: {
    card: CardDisplayType.Delegate,
    ui: UiDisplayType.Stake,
    note: 'tx_des_xtzStakeNote',
  },
  [XtzDataType.undelegate]: {
    card: CardDisplayType.Undelegate,
    ui: UiDisplayType.Unstake,
    note: 'tx_des_xtzUnstakeNote',
  },
};

function present({ dataType }: XtzRawData, caller: string): Presentation {
  const presentation = PRESENTATIONS[dataType ?? ''];
  if (presentation) return presentation;
  throw new Error(`TezosDisplayAdapter.${caller} unsupported dataType:${dataType}`);
}

export class TezosDisplayAdapter extends BaseDisplayAdapter {
  override getCardDisplayType = (rawData: XtzRawData): CardDisplayType =>
    present(rawData, 'getCardDisplayType').card;

  override getUiDisplayType = (rawData: XtzRawData): UiDisplayType => present(rawData, 'getUiDisplayType').ui;

  override async getDisplayAmount(rawData: XtzRawData): Promise<string> {
    const { amount, stakeAmount } = rawData;
    if (!present(rawData, 'getDisplayAmount').note) return amount;
    if (!stakeAmount) throw new Error('TezosDisplayAdapter.getDisplayAmount stakeAmount is undefined.');
    return stakeAmount;
  }

  override async fetchNote({ dataType = '' }: XtzRawData): Promise<string | undefined> {
    const note = PRESENTATIONS[dataType]?.note;
    return note && i18n.t(note);
  }

  override shouldGenAssetChanges = ({ dataType = '' }: XtzRawData): boolean => !PRESENTATIONS[dataType]?.note;
}

export class TezosEventAdapter extends DefaultEventAdapter {
  protected override readonly name = 'TezosEventAdapter';
  protected override readonly serviceActions = {
    [StakeAction.Staking]: ServiceAction.NEW_STAKING,
    [StakeAction.Undelegating]: ServiceAction.UNSTAKING,
  };
}
