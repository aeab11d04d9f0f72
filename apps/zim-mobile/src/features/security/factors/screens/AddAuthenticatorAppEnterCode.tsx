import { CommonActions, useNavigation } from '@react-navigation/native'
import { AddAuthenticatorAppEnterCode as EnterCodeView } from '@veltra/authentication/two-factor/screens/AddAuthenticatorAppEnterCode'
import { ToastService } from '@veltra/common-components/toast'
import { CheckCircle } from '@veltra/design/icons/CheckCircle'
import { Routes } from '@veltra/navigation/Routes'
import { useTextsOf } from '../hooks/useTextsOf'

export const AddAuthenticatorAppEnterCode = () => {
  const navigation = useNavigation()
  const texts = useTextsOf('addAuthenticatorAppEnterCode')
  const finish = () => {
    // Nothing leads back to the steps of a set-up that is done.
    navigation.dispatch(CommonActions.reset({ routes: [{ name: Routes.AuthenticatorApp }] }))
    ToastService.show({
      tone: 'positive',
      title: texts.successToastTitle,
      text: texts.successToastText,
      icon: CheckCircle,
    })
  }
  return (
    <EnterCodeView translations={texts} onBack={navigation.goBack} onAddAuthenticatorAppSuccess={finish} />
  )
}
