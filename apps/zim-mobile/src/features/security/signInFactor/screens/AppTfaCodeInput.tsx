import { useEffect, useState } from 'react'
import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import {
  API_ACCOUNT_NO_PENDING_REQUEST,
  API_GENERAL_BAD_DATA,
  API_GENERAL_BAD_REQUEST,
  findTextOfCode,
} from '@veltra/api/errorCodes'
import type { SecurityError } from '@veltra/security/state/reducer'
import { setSecurityError, setStepUpData } from '@veltra/security/state/actions'
import { securityErrorSelector } from '@veltra/security/state/selectors'
import { StepScreen } from '@veltra/security/two-factor/components/StepScreen'
import { isValidOtpNewFormat } from '@veltra/security/two-factor/oneTimeCode'
import { isStepUpTokenValid } from '@veltra/security/two-factor/stepUpToken'
import { STEP_UP_REQUIRED } from '@veltra/security/two-factor/useSecretMutation'
import { TfaCodeInput } from '@veltra/security/two-factor/views/TfaCodeInput'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { mainTfaMethodSelector } from '@veltra/user-account/tradingProtection'
import { useAfterPaste } from '../../hooks/useAfterPaste'
import { useStepUp } from '../hooks/useStepUp'
import { useTfaConfirmation } from '../hooks/useTfaConfirmation'

const EXPLANATIONS = new Map([
  [API_GENERAL_BAD_DATA.value, 'Security.badCodeError'],
  [API_ACCOUNT_NO_PENDING_REQUEST.value, 'Security.expiredCodeError'],
])

/** The key of a text, if there is one: what a lost connection says of itself helps nobody. */
const getExplanation = ({ errorCode }: SecurityError) =>
  errorCode && (EXPLANATIONS.get(errorCode.value) ?? findTextOfCode(errorCode))

/** Takes the first code of a new authenticator app, which shows that it works. */
export const AppTfaCodeInput = () => {
  const { t } = useTranslation()
  const { navigate, goBack } = useNavigation()
  const [code, setCode] = useState('')
  const dispatch = useDispatch()
  const refusal = useSelector(securityErrorSelector)
  const forgetRefusal = () => dispatch(setSecurityError())
  useUnmount(forgetRefusal)
  const { isBusy, confirm } = useTfaConfirmation({
    event: 'Authenticator app - Enabled',
    next: Routes.AppTfaSuccess,
  })
  const isProtected = !!useSelector(mainTfaMethodSelector)
  const stepUp = useStepUp('two-factor', { onComplete: () => confirm(code) })
  const submit = (value: string) => {
    if (isBusy) return
    forgetRefusal()
    // Who takes their time has to confirm again who they are.
    if (isProtected && !isStepUpTokenValid(stepUp.stepUpData)) stepUp.openStepUp()
    else confirm(value)
  }
  const isStepUpRefused = refusal.message === STEP_UP_REQUIRED
  useEffect(() => {
    if (isStepUpRefused) dispatch(setStepUpData())
  }, [dispatch, isStepUpRefused])
  const submitPasted = useAfterPaste(submit)
  const explanation = getExplanation(refusal)
  const words = refusal.message && `${t(API_GENERAL_BAD_REQUEST.value)} (${refusal.message})`

  return (
    <StepScreen
      progress={66}
      onBack={() => !isBusy && goBack()}
      onClose={() => {
        // The new factor may count by the time the exchange answers.
        if (isBusy) return
        dismissKeyboard()
        navigate(Routes.AppTfaCancelPanel)
      }}
      footer={
        <Button
          size="lg"
          text={t('Shared.continue')}
          disabled={!isValidOtpNewFormat(code)}
          loading={isBusy}
          onPress={() => submit(code)}
        />
      }
    >
      <Layout gap={3}>
        <Text type="heading4" accessibilityRole="header">
          {t('Security.appTfa.enterCodeTitle')}
        </Text>
        <Text type="body2" tone="neutral" spacingBottom={3}>
          {t('Security.appTfa.enterCodeDescription')}
        </Text>
        <TfaCodeInput
          label={t('Security.appTfa.code')}
          value={code}
          readOnly={isBusy}
          error={explanation ? t(explanation) : words}
          pasteText={t('Tfa.input.paste')}
          onChange={setCode}
          onComplete={submitPasted}
          testID="appTfaCodeInput.code"
        />
      </Layout>
    </StepScreen>
  )
}
