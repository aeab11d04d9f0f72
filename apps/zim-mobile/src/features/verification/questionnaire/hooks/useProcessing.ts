import { useFocusEffect, useIsFocused } from '@react-navigation/native'
import { useCallback, useEffect, useRef } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import type { DocumentsRecord } from '@veltra/api/operations/documents'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { config } from '@veltra/onboarding/configuration'
import { getNextDocumentScreen } from '@veltra/onboarding/documents/getNextDocumentScreen'
import { isDocumentsFlow } from '@veltra/onboarding/kyc/flowKinds'
import { verificationDocumentsSelector } from '@veltra/onboarding/state/documentSelectors'
import { getKycFlows } from '@veltra/onboarding/state/kycFlowActions'
import { firstFlowSelector, kycFlowLoadedSelector } from '@veltra/onboarding/state/kycFlowSelectors'
import { getDocuments } from '@veltra/onboarding/state/verificationActions'
import { errorReporting } from '@veltra/platform/errorReporting'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const INTERVAL_IN_MS = 2000

const usePolling = () => {
  const dispatch = useDispatch()
  useFocusEffect(
    useCallback(() => {
      const timer = setInterval(() => dispatch(getKycFlows()), INTERVAL_IN_MS)
      return () => clearInterval(timer)
    }, [dispatch]),
  )
}

/** Asks until the exchange knows what comes next, and goes there. Who came back would be led on again, so nobody can. */
export const useProcessing = () => {
  usePolling()
  const { dispatch, getState } = useStore<RootState>()
  const { navigate, replace } = useNavigation()
  const isLoaded = useSelector(kycFlowLoadedSelector)
  const flow = useSelector(firstFlowSelector)
  const documents = useSelector(verificationDocumentsSelector)
  /** The documents as they were before the exchange asked for more. */
  const outdated = useRef<{ documents?: DocumentsRecord | null }>(null)

  const goOn = useEffectEvent(() => {
    if (!isLoaded) return
    if (!flow) return replace('OnboardingKycSubmitSuccess', { verificationStatus: 'COMPLETE' })
    if (!isDocumentsFlow(flow.title)) return
    const next = getNextDocumentScreen(getState())
    if (next) return replace(next.screen, next.params as never)
    if (!outdated.current) {
      outdated.current = { documents }
      dispatch(getDocuments())
      return
    }
    if (outdated.current.documents === documents) return
    errorReporting.captureMessage(
      `[Onboarding] next verification screen not present for documents kyc flow: ${flow.title}`,
    )
    navigate(config.homeScreen)
  })
  // What the user has opened above must not be closed.
  const isInFront = useIsFocused()
  useEffect(() => {
    if (isInFront) goOn()
  }, [isInFront, isLoaded, flow, documents])
}
