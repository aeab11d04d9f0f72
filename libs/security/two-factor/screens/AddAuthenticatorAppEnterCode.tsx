import { useRef, useState } from 'react'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { StepScreen } from '../components/StepScreen'
import { explainFailure } from '../explainFailure'
import { useConfirmAccountTfa } from '../mutations'
import { isValidOTP } from '../oneTimeCode'
import { useMainFactors } from '../useMainFactors'
import { useWithStepUp, type StepUpReturn } from '../useWithStepUp'
import { TfaCodeInput } from '../views/TfaCodeInput'

interface AddAuthenticatorAppEnterCodeProps extends StepUpReturn {
  onBack: () => void
  onAddAuthenticatorAppSuccess: () => void
  translations: {
    heading: string
    text: string
    codeLabel: string
    pasteButtonText: string
    enterButtonText: string
    invalidCodeError: string
  }
}

/** Takes the first code of a new authenticator app, which shows that it works. */
export const AddAuthenticatorAppEnterCode = ({
  onBack,
  onAddAuthenticatorAppSuccess,
  translations,
  ...stepUpReturn
}: AddAuthenticatorAppEnterCodeProps) => {
  const [code, setCode] = useState('')
  /** A pasted code is sent before the screen is drawn with it. */
  const entered = useRef('')
  const { mutate, isPending, error } = useConfirmAccountTfa({})
  const main = useMainFactors()
  useBlockScreenWhileLoading(isPending)

  // Who takes their time has to confirm again who they are.
  const submit = useWithStepUp({
    ...stepUpReturn,
    isExempt: main.factors.length === 0,
    run: stepUp => {
      if (isPending) return
      mutate(
        { path: { id: 'main' }, payload: { step_up: stepUp?.token, code: entered.current } },
        // Not for who has left the screen meanwhile: it would close another one.
        { onSuccess: onAddAuthenticatorAppSuccess },
      )
    },
  })

  return (
    <StepScreen
      progress={66}
      // Going back begins another set-up, while this one may count already.
      onBack={() => !isPending && onBack()}
      footer={
        <Button
          size="lg"
          text={translations.enterButtonText}
          disabled={!isValidOTP(code)}
          loading={isPending}
          onPress={submit}
        />
      }
    >
      <Layout gap={3}>
        <Text type="heading4" accessibilityRole="header">
          {translations.heading}
        </Text>
        <Text type="body2" tone="neutral" spacingBottom={3}>
          {translations.text}
        </Text>
        <TfaCodeInput
          label={translations.codeLabel}
          value={code}
          error={error ? (explainFailure(error) ?? translations.invalidCodeError) : undefined}
          pasteText={translations.pasteButtonText}
          onChange={value => {
            entered.current = value
            setCode(value)
          }}
          onComplete={submit}
          testID="addAuthenticatorAppEnterCode.codeInput"
        />
      </Layout>
    </StepScreen>
  )
}
