import { useEffect, useRef } from 'react'
import { useTranslation } from 'react-i18next'
import { useSelector, useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { isAuthenticatedSelector, logoutAll } from '@veltra/authentication/auth'
import { createLoadingSelector } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { showAboveStart } from '@veltra/navigation/navigationService'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import { config } from '@veltra/onboarding/configuration'
import { openHelp } from '@veltra/onboarding/signUp/legalPages'
import { showDialog } from '@veltra/platform/dialogs'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { createClosureTicket, setClosureError } from '@veltra/user-account/actions'
import { CLOSURE_UNCERTAIN } from '@veltra/user-account/closure/effects'
import { accountClosureErrorSelector } from '@veltra/user-account/selectors'

const TEXTS = 'ONBOARDING.ACCOUNT_CLOSURE'

const isAsking = createLoadingSelector(createClosureTicket)
const isSigningOut = createLoadingSelector(logoutAll)
/** From then on nothing can be taken back, so nobody goes on in the app as if it could. */
export const isClosingSelector = (state: RootState) => isAsking(state) || isSigningOut(state)

/** Shows each failure once. */
const useTellFailure = (onFailure: () => void) => {
  const { t } = useTranslation()
  const { dispatch } = useStore<RootState>()
  const error = useSelector(accountClosureErrorSelector)
  const tell = useEffectEvent(() => {
    dispatch(setClosureError())
    onFailure()
    void showDialog({
      title: t(`${TEXTS}.ERROR.TITLE`),
      message: t(`${TEXTS}.ERROR.${error === CLOSURE_UNCERTAIN ? 'UNCERTAIN' : 'BODY'}`),
      buttons: [
        { text: t('COMMON.CONTACT_SUPPORT'), onPress: openHelp },
        { text: t(`${TEXTS}.ERROR.CANCEL`), style: 'cancel' },
      ],
    })
  })
  useEffect(() => {
    if (error) tell()
  }, [error])
}

/** Closes the account, which ends all its sessions. */
export const useClosure = (reasons: ParamsOf<'AccountClosureConfirmation'>['reasons']) => {
  const { t } = useTranslation()
  const { dispatch } = useStore<RootState>()
  const isSignedIn = useSelector(isAuthenticatedSelector)
  // A session that ends for another reason brings its own explanation.
  const hasAsked = useRef(false)
  useTellFailure(() => (hasAsked.current = false))
  const tellSent = useEffectEvent(() => {
    showAboveStart(config.signOutScreen)
    void showDialog({
      title: t(`${TEXTS}.SENT.TITLE`),
      message: t(`${TEXTS}.SENT.BODY`),
      buttons: [{ text: t('Shared.ok') }],
    })
  })
  useEffect(() => {
    if (!isSignedIn && hasAsked.current) tellSent()
  }, [isSignedIn])
  return {
    isClosing: useSelector(isClosingSelector),
    close: () => {
      trackEvent('Onboarding - Close your Account: Close account')
      hasAsked.current = true
      dispatch(createClosureTicket(reasons))
    },
  }
}
