import { ToastService } from '@veltra/common-components/toast'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { AddAuthenticatorAppEnterCode as EnterCodeView } from '@veltra/security/two-factor/screens/AddAuthenticatorAppEnterCode'
import { useStepUpReturn } from '../hooks/useStepUpReturn'
import { useTextsOf } from '../hooks/useTextsOf'

export const AddAuthenticatorAppEnterCode = () => {
  const { navigate, goBack } = useNavigation()
  const texts = useTextsOf('addAuthenticatorAppEnterCode')
  const finish = () => {
    // Returns to the screen on which the set-up began, so that nothing leads back to its steps, not even in a browser.
    navigate(Routes.AuthenticatorApp)
    ToastService.show({
      tone: 'positive',
      title: texts.successToastTitle,
      text: texts.successToastText,
      icon: CheckCircle,
    })
  }
  return (
    <EnterCodeView
      {...useStepUpReturn()}
      translations={texts}
      onBack={goBack}
      onAddAuthenticatorAppSuccess={finish}
    />
  )
}
