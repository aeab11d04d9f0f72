import type { Selector } from '@veltra/framework/state'
import { toCome } from '@veltra/framework/toCome'
import {
  accountProfileFirstLastNameSelector,
  accountProfileLoadedSelector,
  accountSettingsLoadedSelector,
} from '@veltra/user-account/identity'
import { isFullyVerifiedSelector } from './state/tierSelectors'

/** What tells how far the user is verified is still being loaded. */
export const isVerificationStatusNotLoadedSelector: Selector<boolean> = toCome(
  'How far the user is verified, loading',
  () => false,
)

export type VerificationStatus =
  'notLoaded' | 'verified' | 'pending' | 'notStarted' | 'failed' | 'actionRequired'

export const verificationStatusSelector: Selector<VerificationStatus> = toCome(
  'How far the user is verified, by documents and answers too',
  state => {
    if (!accountProfileLoadedSelector(state) || !accountSettingsLoadedSelector(state)) return 'notLoaded'
    if (isFullyVerifiedSelector(state)) return 'verified'
    return accountProfileFirstLastNameSelector(state) ? 'actionRequired' : 'notStarted'
  },
)
/** Whether margin has to wait until the user is verified. */
export const showMarginVerificationBannerSelector: Selector<boolean> = toCome(
  'Margin that waits for a verification',
  () => false,
)
