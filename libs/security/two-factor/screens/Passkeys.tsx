import type { ComponentProps } from 'react'
import { findReason, getApiErrorCode } from '@veltra/api/errorCodes'
import { ToastService } from '@veltra/common-components/toast'
import { Button } from '@veltra/design/button'
import { Passkey } from '@veltra/design/icons/Passkey'
import { WarningCircle } from '@veltra/design/icons/WarningCircle'
import { MethodScreen } from '../components/MethodScreen'
import { PasskeyItem, type PasskeyItemActions } from '../components/PasskeyItem'
import { SecuritySection } from '../components/SecuritySection'
import { isWrongAnswer } from '../explainFailure'
import { finishPasskey, MAX_PASSKEYS, startPasskey } from '../registerPasskey'
import { isCancelled } from '../securityKeys'
import type { StepUpToken } from '../stepUpToken'
import { isPasskey } from '../tfaMethods'
import { useMainFactors } from '../useMainFactors'
import { useReloadSecurity } from '../useReloadSecurity'
import { useSecretMutation } from '../useSecretMutation'
import { useWithStepUp, type StepUpReturn } from '../useWithStepUp'

interface AddPasskeyTexts {
  buttonText: string
  successToastTitle: string
  successToastText: string
  errorToastTitle: string
  errorToastText: string
}

interface PasskeysProps extends StepUpReturn, PasskeyItemActions {
  onBack: () => void
  translations: {
    title: string
    text: string
    sectionTitle: string
    addPasskey: AddPasskeyTexts
    passkeyItem: ComponentProps<typeof PasskeyItem>['translations']
  }
}

const addPasskey = async (stepUp?: StepUpToken) => {
  const step_up = stepUp?.token
  await finishPasskey(await startPasskey(step_up), { step_up })
}

const useAddPasskey = (texts: AddPasskeyTexts) => {
  const reload = useReloadSecurity()
  return useSecretMutation(addPasskey, {
    onSuccess: () => {
      reload()
      ToastService.takeBack(texts.errorToastTitle)
      ToastService.show({
        tone: 'positive',
        title: texts.successToastTitle,
        text: texts.successToastText,
        icon: Passkey,
      })
    },
    onError: error => {
      if (isCancelled(error)) return
      const code = getApiErrorCode(error)
      const reason = isWrongAnswer(code) ? undefined : findReason(code)
      ToastService.show({
        tone: 'negative',
        title: texts.errorToastTitle,
        text: reason ?? texts.errorToastText,
        icon: WarningCircle,
        about: texts.errorToastTitle,
      })
    },
  })
}

export const Passkeys = ({ onBack, translations, ...props }: PasskeysProps) => {
  const main = useMainFactors()
  const { mutate, isPending } = useAddPasskey(translations.addPasskey)
  const add = useWithStepUp({ ...props, isExempt: main.factors.length === 0, run: mutate })
  const passkeys = main.factors.filter(isPasskey)

  return (
    <MethodScreen
      translations={translations}
      onBack={onBack}
      main={main}
      footer={
        passkeys.length < MAX_PASSKEYS && (
          <Button
            size="lg"
            text={translations.addPasskey.buttonText}
            disabled={isPending}
            loading={isPending}
            onPress={add}
          />
        )
      }
    >
      {passkeys.length > 0 && (
        <SecuritySection title={translations.sectionTitle}>
          {passkeys.map(({ id, description, data }) => (
            <PasskeyItem
              {...props}
              key={id}
              id={id}
              description={description}
              transports={data?.transports}
              numberOf2FAConfigurations={main.factors.length}
              translations={translations.passkeyItem}
            />
          ))}
        </SecuritySection>
      )}
    </MethodScreen>
  )
}
