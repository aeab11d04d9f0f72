import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useRef, useState } from 'react'
import { openSupportService } from '@veltra/support/openSupportService'
import { recordError } from '@veltra/app-shared/recordError'
import { ToastService } from '@veltra/common-components/toast'
import { Button } from '@veltra/design/button'
import { useConstCallback } from '@veltra/design/hooks'
import { Copy } from '@veltra/design/icons/Copy'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { QRCode } from '@veltra/design/qr-code'
import { setClipboardText } from '@veltra/platform/clipboard'
import { useStepUpToken } from '../../StepUpTokenProvider'
import {
  AddAuthenticatorStepItem,
  type AddAuthenticatorStepTexts,
} from '../components/AddAuthenticatorStepItem'
import { StepScreen } from '../components/StepScreen'
import { useCreateTwoFactorConfiguration } from '../mutations'
import { USING_AUTHENTICATOR_APP_SUPPORT_FORM_ID } from '../supportIds'

interface AddAuthenticatorAppQRCodeProps {
  onBack: () => void
  onPressContinue: () => void
  translations: {
    copyCodeButtonText: string
    copyCodeButtonSuccessText: string
    continueButtonText: string
    errorToastTitle: string
    errorToastText: string
    steps: Record<'getApp' | 'copyCode' | 'enterCode', AddAuthenticatorStepTexts>
  }
}

const openHelp = () =>
  void openSupportService.openArticle(USING_AUTHENTICATOR_APP_SUPPORT_FORM_ID).catch(recordError)

/** What the user's app needs to become a second factor. It is made anew whenever the user comes back to the screen. */
const usePendingAuthenticator = ({ onBack, translations }: AddAuthenticatorAppQRCodeProps) => {
  const { errorToastTitle: title, errorToastText: text } = translations
  const { getStepUpToken } = useStepUpToken()
  const isInFront = useRef(false)
  const { data, mutate } = useCreateTwoFactorConfiguration({
    onError: () => {
      if (!isInFront.current) return
      ToastService.show({ tone: 'negative', title, text, icon: WarningCircle, about: title })
      onBack()
    },
  })
  const create = useConstCallback(() => {
    ToastService.takeBack(title)
    mutate({
      path: { variant: 'main' },
      payload: { auth: 'google_auth_totp', step_up: getStepUpToken()?.token },
    })
  })
  useFocusEffect(
    useCallback(() => {
      isInFront.current = true
      create()
      return () => {
        isInFront.current = false
      }
    }, [create]),
  )
  return { challenge: data?.result.data, qrCodeUri: data?.result.setup_data }
}

export const AddAuthenticatorAppQRCode = (props: AddAuthenticatorAppQRCodeProps) => {
  const { onBack, onPressContinue, translations } = props
  const [copied, setCopied] = useState<string>()
  const { steps } = translations
  const { challenge, qrCodeUri } = usePendingAuthenticator(props)
  // A new one takes the place of the last each time the screen opens.
  const isCopied = !!challenge && copied === challenge

  const copy = async () => {
    if (!challenge) return
    try {
      await setClipboardText(challenge)
      setCopied(challenge)
    } catch (error) {
      recordError(error)
    }
  }

  return (
    <StepScreen
      progress={33}
      onBack={onBack}
      footer={<Button size="lg" text={translations.continueButtonText} onPress={onPressContinue} />}
    >
      <Layout gap={6}>
        <Layout align="center" gap={4}>
          <Layout justify="center" style={{ minHeight: QR_CODE_HEIGHT }}>
            {qrCodeUri ? <QRCode size="md" value={qrCodeUri} /> : <LoadingSpinner />}
          </Layout>
          <Button
            emphasis="medium"
            size="md"
            iconLeft={Copy}
            text={isCopied ? translations.copyCodeButtonSuccessText : translations.copyCodeButtonText}
            onPress={() => void copy()}
          />
        </Layout>
        <AddAuthenticatorStepItem number={1} translations={steps.getApp} />
        <AddAuthenticatorStepItem number={2} translations={steps.copyCode} />
        <AddAuthenticatorStepItem number={3} translations={steps.enterCode} onPressLink={openHelp} />
      </Layout>
    </StepScreen>
  )
}

/** Keeps what stands below the code where it is while the code loads. */
const QR_CODE_HEIGHT = 140
