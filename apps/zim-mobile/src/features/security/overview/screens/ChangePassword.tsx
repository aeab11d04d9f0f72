import { useTranslation } from 'react-i18next'
import { MIN_PASSWORD_LENGTH } from '@veltra/authentication/passwordRequirements'
import { ToastService } from '@veltra/common-components/toast'
import { LockInput } from '@veltra/design/icons/LockInput'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { ChangePassword as ChangePasswordView } from '@veltra/security/two-factor/screens/ChangePassword'

export const ChangePassword = () => {
  const { t } = useTranslation()
  const { goBack } = useNavigation()
  const read = (key: string, values = {}) => t(`Security.changePassword.${key}`, values)

  const finish = () => {
    goBack()
    ToastService.show({
      tone: 'positive',
      title: read('successToastTitle'),
      text: read('successToastText'),
      icon: LockInput,
    })
  }
  return (
    <ChangePasswordView
      onBack={goBack}
      onPressChangePasswordSuccess={finish}
      translations={{
        title: read('title'),
        changePasswordButtonText: read('buttonCta'),
        currentPasswordLabel: read('currentPassword'),
        newPasswordLabel: read('newPassword'),
        retypePasswordLabel: read('retypePassword'),
        errors: {
          passwordsMustMatch: read('passwordsMustMatch'),
          invalidCurrentPassword: read('invalidCurrentPassword'),
          newPasswordSameAsCurrent: read('newPasswordSameAsCurrent'),
          changePasswordFailed: read('failed'),
          changePasswordFailedDescription: read('failedDescription'),
        },
        passwordRequirements: {
          header: read('passwordRequirements.header'),
          length: read('passwordRequirements.length', { length: MIN_PASSWORD_LENGTH }),
          number: read('passwordRequirements.number'),
          specialCharacter: read('passwordRequirements.specialCharacter'),
          letter: read('passwordRequirements.letter'),
          footer: read('passwordRequirements.footer'),
        },
      }}
    />
  )
}
