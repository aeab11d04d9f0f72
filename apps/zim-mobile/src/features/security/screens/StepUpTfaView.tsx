import { getApiErrorCode } from '@veltra/api/errorCodes'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { useParams } from '@veltra/navigation/useParams'
import { useWhenInFront } from '@veltra/navigation/useWhenInFront'
import { useStepUpToken } from '@veltra/security/StepUpTokenProvider'
import type { StepUpToken } from '@veltra/security/two-factor/stepUpToken'
import { useTfaTexts } from '@veltra/security/two-factor/useTfaTexts'
import { StepUpTfaMethod } from '@veltra/security/two-factor/views/StepUpTfaMethod'

const tfaScope = 'step_up'

const TRACKING = {
  trackTfaInputScreen: (masterKey: boolean, method: string) =>
    trackEvent('TFA Input Screen', { method, masterKey, tfaScope }),
  trackTfaInputError: (masterKey: boolean, method: string, error: unknown) =>
    trackEvent('TFA Input Error', {
      method,
      masterKey,
      tfaScope,
      stepUpError: getApiErrorCode(error)?.value,
    }),
  trackOnClose: (method: string) => trackEvent(`TFA ${method} Back`),
}

/** Confirms who the user is, and returns with the proof to the screen that needs it. */
export const StepUpTfaView = () => {
  const { method, id, onSuccessRedirection } = useParams<Routes.StepUpTfaView>()
  const { goBack, navigate } = useNavigation()
  const whenInFront = useWhenInFront()
  const { setStepUpToken } = useStepUpToken()
  const translations = useTfaTexts('step_up')

  const goOn = async (stepUpToken: StepUpToken) => {
    if (!(await whenInFront())) return
    setStepUpToken(stepUpToken)
    if (!onSuccessRedirection?.name) return goBack()
    const { name, params } = onSuccessRedirection
    navigate(name, { ...params, stepUpToken } as never)
  }
  return (
    <StepUpTfaMethod
      // What was typed for one method means nothing to another.
      key={`${method} ${id}`}
      method={method}
      tfaMethodId={id}
      translations={translations}
      tracking={TRACKING}
      onSuccess={stepUpToken => void goOn(stepUpToken)}
      onClose={goBack}
      onPressOther2FAMethod={currentMethod =>
        navigate(Routes.OtherTfaMethodsPanel, { currentMethod, tfaMethodId: id, onSuccessRedirection })
      }
    />
  )
}
