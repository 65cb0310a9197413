/*
 * Remembers which feature hints still have to be shown, along with the state of the review prompt,
 * the promotion banners and the stored feature version. The hint map starts empty, so
 * initializeFeatureMap has to run before a hint can appear; it takes over entries that are new or
 * have a higher version. Hiding a hint adds wallet flows to its entry, and the visibility selector
 * checks the flow of the current card against them.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import * as v from 'valibot';
import { getQDFlowTypeByCardId, QDFlowType } from '@/utils/cardId';
import { named } from '@/utils/names';
import { maybe, type Read, recordOf } from '@/utils/schema';
import { selectCurrentCardId } from './currentCard';
import { dispatcherOf, fieldsOf, readerOf, selectDomainState, useTypedSelector } from './hooks';
import type { RootState } from './store';

/**
 * These names are also the keys of the stored map. A renamed key counts as a new hint, so it is
 * shown again to users who had hidden the old one.
 */
export const LocalFeatureKey = named([
  'All_RootDetected',
  'All_DevelopModeDetected',
  'Marketplace_Earn',
  'Marketplace_PerpetualsContacts',
  'Marketplace',
  'Marketplace_Staking',
  'Setting',
  'Setting_AffiliateProgram',
  'Manage_DeleteItemGestureTutorial',
  'Swap_CustomToAddressHint',
  'Tx_MevProtectionHint',
  'Wallet_AssetChartHint',
]);
export type LocalFeatureKey = keyof typeof LocalFeatureKey;

/**
 * Serves as the default in two places: the wallets that a hint supports, and the wallets that it
 * is hidden for.
 */
export const allWallets: QDFlowType[] = [
  QDFlowType.SWFlow,
  QDFlowType.QDUFlow,
  QDFlowType.QDMFlow,
  QDFlowType.QDRFlow,
];

const wallets = v.array(v.enum(QDFlowType));
const featureHint = v.object({
  version: v.number(),
  supportedWallets: wallets,
  hasUserVisitedWallets: maybe(wallets),
});
export type FeatureHint = Read<typeof featureHint>;

/** Checked when the slice is restored. */
export const featureVersionAnswers = { featureMap: recordOf('stored hints', featureHint) };

const hint = (version: number, supportedWallets = allWallets): FeatureHint => ({ version, supportedWallets });

/** The current hints. A higher version shows a hint again to users who have already seen it. */
export const CURRENT_FEATURE_MAP: Record<LocalFeatureKey, FeatureHint> = {
  All_RootDetected: hint(8),
  All_DevelopModeDetected: hint(8),
  Marketplace_Earn: hint(7, []),
  Marketplace_PerpetualsContacts: hint(5),
  Marketplace: hint(4),
  Marketplace_Staking: hint(3),
  Setting: hint(1),
  Setting_AffiliateProgram: hint(1),
  Manage_DeleteItemGestureTutorial: hint(1),
  Swap_CustomToAddressHint: hint(1),
  Tx_MevProtectionHint: hint(1),
  Wallet_AssetChartHint: hint(1),
};

/** Release notes are shown if they are newer than the version that the user has confirmed. */
export const CURRENT_FEATURE_VERSION = 92;

export interface FeatureVersionState {
  featureVersion?: string;
  /**
   * Partial because an entry is absent until initializeFeatureMap has added it.
   */
  featureMap: Partial<Record<LocalFeatureKey, FeatureHint>>;
  appReviewVisibility: boolean;
  /** 0 if never. */
  appReviewedTimeInSecs: number;
  dismissedPromotionBannerIds: string[];
  promotionExpanding: boolean;
  promotionUrl?: string;
}

const initialState: FeatureVersionState = {
  featureMap: {},
  appReviewVisibility: false,
  appReviewedTimeInSecs: 0,
  dismissedPromotionBannerIds: [],
  promotionExpanding: true,
};

const featureVersionSlice = createSlice({
  name: 'featureVersion',
  initialState,
  reducers: {
    featureVersionChange(state, { payload }: PayloadAction<string>) {
      state.featureVersion = payload;
    },
    /** Keeps who has seen a hint, unless its version has changed. */
    initializeFeatureMap(state) {
      for (const key of Object.keys(CURRENT_FEATURE_MAP) as LocalFeatureKey[]) {
        const current = CURRENT_FEATURE_MAP[key];
        // A missing entry counts as version -1, so even a version 0 would be added. A stored
        // version 6 of Marketplace_Earn is below 7 and is replaced, which also drops its visited
        // wallets; a stored 7 stays as it is. A change to supportedWallets therefore reaches
        // existing users only together with a higher version.
        if ((state.featureMap[key]?.version ?? -1) < current.version) state.featureMap[key] = current;
      }
    },
    /** Shows all hints again. */
    featureHintsReset(state) {
      // The entries of the constant have no visited wallets, which is what makes the hints appear
      // again. Later reducers change them through Immer drafts, so the constant itself keeps its
      // values.
      state.featureMap = CURRENT_FEATURE_MAP;
    },
    newFeatureHintHiddenChange(
      state,
      { payload }: PayloadAction<{ featureKey: LocalFeatureKey; visitedWallets: QDFlowType[] }>,
    ) {
      const entry = state.featureMap[payload.featureKey];
      if (!entry) return;
      // The set joins old and new wallets without duplicates: SWFlow stored and SWFlow with
      // QDUFlow passed in gives SWFlow and QDUFlow.
      entry.hasUserVisitedWallets = [
        ...new Set([...(entry.hasUserVisitedWallets ?? []), ...payload.visitedWallets]),
      ];
    },
    /** A prompt that was shown counts as a review, so that nobody is asked again soon. */
    appReviewVisibilityChanged(state, { payload }: PayloadAction<boolean>) {
      // Has to run before the next line, because it needs the old visibility. Only the step from
      // shown to hidden records the time; hiding a prompt that is already hidden leaves it alone.
      if (state.appReviewVisibility && !payload) state.appReviewedTimeInSecs = Math.floor(Date.now() / 1000);
      state.appReviewVisibility = payload;
    },
    promotionBannerDismissed(state, { payload }: PayloadAction<string>) {
      if (!state.dismissedPromotionBannerIds.includes(payload))
        state.dismissedPromotionBannerIds.push(payload);
    },
    promotionExpandingToggled(state) {
      state.promotionExpanding = !state.promotionExpanding;
    },
    promotionUrlRecorded(state, { payload }: PayloadAction<string>) {
      state.promotionUrl = payload;
    },
  },
});

export const featureVersionActions = featureVersionSlice.actions;
export const featureVersionReducer = featureVersionSlice.reducer;

export const getFeatureVersionState = (state: RootState): FeatureVersionState =>
  selectDomainState(state).featureVersion;
export const selectFeatureVersion = (state: RootState): string =>
  getFeatureVersionState(state).featureVersion || '0';

/**
 * A hint is visible if its entry exists, supports the flow and wasn't visited in that flow.
 * Marketplace_Earn supports no wallets at present, so it stays hidden for every flow.
 */
const selectIsHintVisible = (state: RootState, key: LocalFeatureKey): boolean => {
  const entry = getFeatureVersionState(state).featureMap[key];
  const cardId = selectCurrentCardId(state);
  // Without a current card, hints are judged as for QDUFlow.
  const flow = cardId ? getQDFlowTypeByCardId(cardId) : QDFlowType.QDUFlow;
  return !!entry?.supportedWallets.includes(flow) && !entry.hasUserVisitedWallets?.includes(flow);
};

const field = fieldsOf('featureVersion');

export const useFeatureVersionState = readerOf(getFeatureVersionState);
export const useIsAppReviewShown = readerOf(field('appReviewVisibility'));
export const useAppReviewedTime = readerOf(field('appReviewedTimeInSecs'));
export const useFeaturePromotionExpanding = readerOf(field('promotionExpanding'));
export const useFeaturePromotionUrl = readerOf(field('promotionUrl'));

export function useNewFeatureHintVisible(key: LocalFeatureKey): boolean {
  return useTypedSelector(state => selectIsHintVisible(state, key));
}

export function useFeaturePromotionBannerDismissed(bannerId: string): boolean {
  return useTypedSelector(state =>
    getFeatureVersionState(state).dismissedPromotionBannerIds.includes(bannerId),
  );
}

const useDispatchHintHidden = dispatcherOf(featureVersionActions.newFeatureHintHiddenChange);

export function useDispatchNewFeatureHintHidden(featureKey: LocalFeatureKey) {
  const hide = useDispatchHintHidden();
  // Called without an argument, it hides the hint for all four flows, not just for that of the
  // current card.
  return (visitedWallets = allWallets) => hide({ featureKey, visitedWallets });
}

export const useDispatchChangeAppReviewVisibility = dispatcherOf(
  featureVersionActions.appReviewVisibilityChanged,
);
export const useDispatchInitialFeatureMap = dispatcherOf(featureVersionActions.initializeFeatureMap);
export const useDispatchRecordPromotionUrl = dispatcherOf(featureVersionActions.promotionUrlRecorded);
export const useDispatchTogglePromotionExpanding = dispatcherOf(
  featureVersionActions.promotionExpandingToggled,
);
