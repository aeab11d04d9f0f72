import { doesSupportAndroidNotificationPermission } from '@veltra/app-shared/doesSupportAndroidNotificationPermission'
import { PushNotificationsEnabled } from '@veltra/app-shared/flags/featureSelectors'
import {
  STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS,
  STORAGE_KEY_USER_HAS_SEEN_FUNDING_SPLASH,
} from '@veltra/app-shared/storageKeys'
import type { RootState, Selector } from '@veltra/framework/state'
import { syncStorageService } from '@veltra/framework/storage'
import { shouldAskForNotificationPermissionSelector } from '@veltra/notifications/permission/selectors'
import { isFullyVerifiedSelector } from '@veltra/onboarding/state/tierSelectors'
import {
  nonDismissedLegalFlowSelector,
  nonDismissedRemediationFlowSelector,
} from '@veltra/onboarding/state/kycFlowSelectors'
import { isAndroid } from '@veltra/platform/os'
import { hasLedgersEntriesSelector } from '@veltra/portfolio/ledger/selectors'
import type { FirstTimeSignInStep } from '@veltra/app-shared/appState/actions'

type PromptStep = Exclude<FirstTimeSignInStep, 'end'>

interface Step {
  /** Whether there is something to show the user. */
  isPending: Selector<boolean>
  next: FirstTimeSignInStep
}

const isPushPromptPending = (state: RootState) =>
  PushNotificationsEnabled(state) &&
  (!isAndroid || doesSupportAndroidNotificationPermission()) &&
  syncStorageService.getString(STORAGE_KEY_SHOW_ENABLE_PUSH_NOTIFICATIONS) === undefined &&
  shouldAskForNotificationPermissionSelector(state)

const isFundingSplashPending = (state: RootState) =>
  isFullyVerifiedSelector(state) &&
  syncStorageService.getBoolean(STORAGE_KEY_USER_HAS_SEEN_FUNDING_SPLASH) === undefined &&
  hasLedgersEntriesSelector(state) === false

/** What a user meets after signing in, in this order and one at a time. */
export const FIRST_TIME_SIGN_IN_STEPS: Record<PromptStep, Step> = {
  kycLegal: { isPending: state => nonDismissedLegalFlowSelector(state) !== null, next: 'kycQuestionnaire' },
  kycQuestionnaire: {
    isPending: state => nonDismissedRemediationFlowSelector(state) !== null,
    next: 'pushNotifications',
  },
  pushNotifications: { isPending: isPushPromptPending, next: 'fundingSplash' },
  fundingSplash: { isPending: isFundingSplashPending, next: 'end' },
}
