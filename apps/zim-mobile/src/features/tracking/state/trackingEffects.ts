import type { Effect } from '@veltra/framework/effects'
import { chooseMessagingEvents$, onFeatureFlagsLoaded$ } from '../messaging/messaging.effects'
import { startDelivery$ } from './delivery.effects'
import { startExperiments$ } from './experiments.effects'
import {
  onCheckIfUserHasMadeAnInvestment$,
  onCreateOrderSuccess$,
  onStakeSuccess$,
} from './firstInvestment.effects'
import { identifyUserOnAuthenticationUpdated$ } from './identification.effects'
import {
  onAccountCreated$,
  onAllRequiredDocumentsUploaded$,
  onLogout$,
  onT2VerificationSubmitted$,
  onT2VerificationSuccess$,
  onT3VerificationSuccess$,
} from './milestones.effects'
import { onNotificationPermissionUpdate$ } from './pushPermission.effects'

export const trackingEffects: readonly Effect[] = [
  startDelivery$,
  chooseMessagingEvents$,
  onNotificationPermissionUpdate$,
  onLogout$,
  onAccountCreated$,
  onT2VerificationSubmitted$,
  onT2VerificationSuccess$,
  onAllRequiredDocumentsUploaded$,
  onT3VerificationSuccess$,
  identifyUserOnAuthenticationUpdated$,
  startExperiments$,
  onCheckIfUserHasMadeAnInvestment$,
  onStakeSuccess$,
  onCreateOrderSuccess$,
  onFeatureFlagsLoaded$,
]
