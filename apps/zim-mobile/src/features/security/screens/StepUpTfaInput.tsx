import { useState } from 'react'
import { useTranslation } from 'react-i18next'
import { config } from '@veltra/app-shared/config'
import { useClipboardText } from '@veltra/app-shared/hooks/useClipboardText'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { KeyboardAwareScreen } from '@veltra/common-components/keyboard-aware-screen'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Screen } from '@veltra/design/screen'
import { Text } from '@veltra/design/text'
import type { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useParams } from '@veltra/navigation/useParams'
import {
  emitTfaCancel,
  emitTfaComplete,
  useOnTfaComplete,
  useOnTfaError,
} from '@veltra/security/two-factor/tfaEvents'
import { getTfaTypeFromTfaMethod } from '@veltra/security/two-factor/tfaMethods'
import { useLeaveOnCancel } from '@veltra/security/two-factor/useLeaveOnCancel'
import { useTfaEntry } from '@veltra/security/two-factor/useTfaEntry'
import { AssistiveLink } from '../components/AssistiveLink'
import { TfaInputView } from '../components/TfaInputView'
import { useAfterPaste } from '../hooks/useAfterPaste'
import { useCloseControl } from '../hooks/useCloseControl'

/** Asks for the second factor with which the user confirms a change of the account's security. */
export const StepUpTfaInput = () => {
  const { t } = useTranslation()
  const params = useParams<Routes.StepUpTfaInput>()
  const { method, challenge, useSignInTfaForWithdrawing } = params
  /** Why a key could not be read. */
  const [failure, setFailure] = useState('')
  useOnTfaError(setFailure)
  const error = failure || params.error
  const { clipboardHasText } = useClipboardText()
  const { tfa, setTfa, usedCodes, isUsed, isSubmitDisabled } = useTfaEntry(params)
  const answerSoon = useAfterPaste(emitTfaComplete)
  useOnTfaComplete(useLeaveScreen())
  useLeaveOnCancel(params.error)
  const closeControl = useCloseControl(() => {
    trackEvent(`TFA ${method} Back`)
    emitTfaCancel()
  })

  return (
    <KeyboardAwareScreen
      isModal
      scrollable
      header={<Screen.NavBar {...closeControl} />}
      footer={
        // A key answers by itself.
        getTfaTypeFromTfaMethod(method) !== 'securityKey' && (
          <Button
            text={t('COMMON.SUBMIT')}
            disabled={isSubmitDisabled}
            spacingHorizontal={6}
            onPress={() => emitTfaComplete(tfa)}
          />
        )
      }
    >
      <Screen.ScrollView keyboardShouldPersistTaps="handled">
        <Layout spacingHorizontal={6} gap={3}>
          <Text type="heading4">{t('Tfa.signInTfaForFunding')}</Text>
          <TfaInputView
            method={method}
            challenge={challenge}
            tfa={tfa}
            setTfa={setTfa}
            error={isUsed ? t('Tfa.tfaCodeIsUsed') : error}
            showPaste={clipboardHasText}
            onComplete={code => usedCodes.includes(code) || answerSoon(code)}
            assistiveLink={
              useSignInTfaForWithdrawing ? (
                <AssistiveLink
                  text={t('Funding.learnMore')}
                  articleId={config.VELTRA_SUPPORT_FUNDING_2FA_ARTICLE_ID}
                />
              ) : (
                <AssistiveLink />
              )
            }
          />
        </Layout>
      </Screen.ScrollView>
    </KeyboardAwareScreen>
  )
}
