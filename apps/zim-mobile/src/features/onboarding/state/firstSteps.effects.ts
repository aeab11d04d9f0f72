import i18next from 'i18next'
import { distinctUntilChanged, EMPTY, filter, map, mergeMap, switchMap, take, tap } from 'rxjs'
import { isAuthenticatedSelector } from '@veltra/authentication/auth'
import { ToastService } from '@veltra/common-components/toast'
import { ofType, type Effect } from '@veltra/framework/effects'
import type { RootState } from '@veltra/framework/state'
import { loadAllDepositMethods } from '@veltra/funding/deposits/actions'
import { depositMethodsLoadedSelector, hasDepositMethodsSelector } from '@veltra/funding/deposits/selectors'
import { isPlaidAvailableInUserCountrySelector } from '@veltra/funding/linkedAccounts'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import {
  groupDocumentsForVerification,
  hasInvalidOrFailedDocuments,
} from '@veltra/onboarding/documents/review'
import {
  documentsLoadedSelector,
  userHasSeenVerificationFailedToastSelector,
  verificationDocumentsSelector,
} from '@veltra/onboarding/state/documentSelectors'
import {
  isExpressSelector,
  isFullyVerifiedSelector,
  isIntermediateTierSelector,
} from '@veltra/onboarding/state/tierSelectors'
import * as verification from '@veltra/onboarding/state/verificationActions'
import { isFtueStepCalculatingSelector, isFundAccountStepSelector } from '@veltra/orders/firstSteps/ftue'

/** A bank that could be linked may have an address for deposits by now. */
const shouldLoadPlaidAddressesSelector = (state: RootState) =>
  isAuthenticatedSelector(state) &&
  isPlaidAvailableInUserCountrySelector(state) &&
  (isExpressSelector(state) || isIntermediateTierSelector(state)) &&
  isFundAccountStepSelector(state)

export const loadAssetDepositMethodsForPlaidFunding$: Effect = (_action$, state$) =>
  state$.pipe(
    map(shouldLoadPlaidAddressesSelector),
    distinctUntilChanged(),
    filter(Boolean),
    map(() => loadAllDepositMethods(true)),
  )

const wasRefused = (state: RootState) => hasInvalidOrFailedDocuments(verificationDocumentsSelector(state))

const isSettled = (state: RootState) =>
  documentsLoadedSelector(state) &&
  // Nothing but a refusal depends on them, and they may not come.
  (depositMethodsLoadedSelector(state) || !wasRefused(state)) &&
  !isFtueStepCalculatingSelector(state)

/** Who can deposit gets on without the documents, and needn't read of them again at each start. */
const isRefusalOld = (state: RootState) =>
  !state.onboarding.persistedOnboarding.verificationPending &&
  hasDepositMethodsSelector(state) &&
  wasRefused(state)

/** Goes on with a review that was under way when the app was closed, or its user signed out. */
export const onVerificationPendingOnAppLoad$: Effect = (_action$, state$) =>
  state$.pipe(
    map(isAuthenticatedSelector),
    distinctUntilChanged(),
    switchMap(isSignedIn => (isSignedIn ? state$.pipe(filter(isSettled), take(1)) : EMPTY)),
    filter(state => !isFullyVerifiedSelector(state) && !isRefusalOld(state)),
    mergeMap(state => {
      const documents = verificationDocumentsSelector(state)
      const isUnderReview = groupDocumentsForVerification(documents).some(({ status }) => status === 'REVIEW')
      return [
        ...(wasRefused(state) ? [verification.verificationTier3Failed()] : []),
        ...(isUnderReview ? [verification.checkTier3VerificationStatus()] : []),
      ]
    }),
  )

const tellFailure = () =>
  ToastService.show({
    title: i18next.t('ONBOARDING.verificationFailedToast.title'),
    text: i18next.t('ONBOARDING.verificationFailedToast.text'),
    tone: 'negative',
    onPress: () => navigationService.navigate(Routes.AccountVerifyingPanel),
  })

/** Says so once, until other documents are handed in. */
export const onVerificationFailed$: Effect = (action$, state$) =>
  action$.pipe(
    ofType(verification.verificationTier3Failed),
    filter(() => !userHasSeenVerificationFailedToastSelector(state$.value)),
    tap(tellFailure),
    map(() =>
      verification.setUserHasSeenVerificationFailedToast({ userHasSeenVerificationFailedToast: true }),
    ),
  )

/** The exchange may have decided while nobody asked. */
export const onUserVerified$: Effect = (_action$, state$) =>
  state$.pipe(
    map(
      state => !!state.onboarding.persistedOnboarding.verificationPending && isFullyVerifiedSelector(state),
    ),
    distinctUntilChanged(),
    filter(Boolean),
    map(() => verification.tier3VerificationSuccessful()),
  )

export const ftueEffects: readonly Effect[] = [
  loadAssetDepositMethodsForPlaidFunding$,
  onVerificationPendingOnAppLoad$,
  onVerificationFailed$,
  onUserVerified$,
]
