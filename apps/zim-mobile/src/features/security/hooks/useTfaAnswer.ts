import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { tfaMainSelector, tfaMasterSelector, tfaMethodIdSelector } from '@veltra/authentication/auth'
import type { ParamsOf } from '@veltra/navigation/RouteParams'
import type { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { mapTfaErrorMessage } from '@veltra/security/two-factor/mapTfaErrorMessage'
import { emitTfaComplete, emitTfaError } from '@veltra/security/two-factor/tfaEvents'
import { isMasterKey } from '@veltra/security/two-factor/tfaMethods'
import { useTfaEntry } from '@veltra/security/two-factor/useTfaEntry'

type Prompt = Pick<ParamsOf<Routes.TfaInput>, 'method' | 'challenge' | 'action'>

/** What the prompts of the sign-in and of funding have in common: the answer, and the ways to give it. */
export const useTfaAnswer = ({ method, challenge, action }: Prompt) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const { tfa, setTfa, isUsed, isSubmitDisabled } = useTfaEntry({ method, action })
  const tfaMain = useSelector(tfaMainSelector)
  const tfaMaster = useSelector(tfaMasterSelector)
  const tfaMethodId = useSelector(tfaMethodIdSelector)
  const usesMasterKey = isMasterKey(tfaMaster?.options, tfaMethodId)
  const tellFailure = () => emitTfaError(t(mapTfaErrorMessage(method)))

  return {
    usesMasterKey,
    viewProps: {
      method,
      challenge: usesMasterKey ? tfaMaster?.challenge : challenge,
      tfa,
      setTfa,
      isSignInButtonDisabled: isSubmitDisabled,
      otherFailure: isUsed ? t('Tfa.tfaCodeIsUsed') : undefined,
      tfaMain,
      tfaMaster,
      tfaMethodId,
      onPressSubmit: () => emitTfaComplete(tfa),
      onComplete: emitTfaComplete,
      onPressTfaError: tellFailure,
      onPressPasskeyError: tellFailure,
      onPressOther2FAMethod: () => navigate('TFAMethods', { currentMethod: method }),
    },
  }
}
