import i18next from 'i18next'
import { useStore } from 'react-redux'
import { TierBucket } from '@veltra/api/enumerations'
import { nativeOnboardingEnabledSelector } from '@veltra/app-shared/flags/featureSelectors'
import { recordError } from '@veltra/app-shared/recordError'
import { useSelectorWhenFocused } from '@veltra/common-components/hooks/useSelectorWhenFocused'
import type { RootState } from '@veltra/framework/state'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { loadAccountProfile, loadAccountSettings } from '@veltra/user-account/actions'
import { isCorporateAccountSelector } from '@veltra/user-account/selectors'
import { showRetryDialog } from './showRetryDialog'
import { isIntermediateTierSelector } from './state/tierSelectors'
import { loadDocuments } from './state/verificationActions'
import { useVerificationNavigation } from './useVerificationNavigation'
import {
  isExpressTierPendingAndEnabledSelector,
  isVerificationStatusLoadingSelector,
  verificationStatusSelector,
  type VerificationStatus,
} from './verification'

const TITLES: Partial<Record<VerificationStatus, string>> = {
  notStarted: 'begin',
  pending: 'pending',
  failed: 'failed',
}

const verifyOnSite = (tier: TierBucket) =>
  void openInAppBrowser('verify', { utm_source: 'trade-app', tier }).catch(recordError)

/** Starts the verification, or goes on with it. The title is a key of the texts. */
export const useVerifyButton = () => {
  const { navigate } = useNavigation()
  const { dispatch, getState } = useStore<RootState>()
  const { navigateToTheNextScreen } = useVerificationNavigation()
  const shown = useSelectorWhenFocused(verificationStatusSelector)

  /** Loads anew what tells how the verification stands. */
  const reload = () => {
    for (const load of [loadAccountProfile, loadAccountSettings, loadDocuments]) dispatch(load())
  }
  const offerRetry = async () => {
    if (await showRetryDialog({ title: i18next.t('Components.listState.failed') })) reload()
  }
  const open: Record<VerificationStatus, () => void> = {
    notLoaded: () => undefined,
    verified: () => undefined,
    notStarted: () => navigate(Routes.Onboarding, { screen: 'OnboardingAccountActivated' }),
    actionRequired: navigateToTheNextScreen,
    pending: () => navigate(Routes.AccountVerifyingPanel),
    failed: () => navigate(Routes.AccountVerifyingPanel),
  }
  const onVerifyPress = () => {
    const state = getState()
    const status = verificationStatusSelector(state)
    const isCorporate = isCorporateAccountSelector(state)
    if (!nativeOnboardingEnabledSelector(state)) {
      const wantsMost = isCorporate || isIntermediateTierSelector(state)
      return verifyOnSite(wantsMost ? TierBucket.Zim : TierBucket.Intermediate)
    }
    if (status === 'notLoaded')
      return isVerificationStatusLoadingSelector(state) ? undefined : void offerRetry()
    if (isCorporate && status !== 'verified') return verifyOnSite(TierBucket.Zim)
    return isExpressTierPendingAndEnabledSelector(state) ? navigateToTheNextScreen() : open[status]()
  }
  return {
    onVerifyPress,
    reload,
    buttonTitle: `ONBOARDING.DepositAdditionalVerification.primaryButton.${TITLES[shown] ?? 'continue'}`,
  }
}
