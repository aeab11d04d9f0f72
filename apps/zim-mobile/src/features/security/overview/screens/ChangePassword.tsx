import { useTranslation } from 'react-i18next'
import { MIN_PASSWORD_LENGTH } from '@veltra/authentication/passwordRequirements'
import { ChangePassword as ChangePasswordView } from '@veltra/authentication/two-factor/screens/ChangePassword'
import { ToastService } from '@veltra/common-components/toast'
import { LockInput } from '@veltra/design/icons/LockInput'
import { useNavigation } from '@veltra/navigation/useNavigation'

export const ChangePassword = () => {
  const { t: translate } = useTranslation()
  const { goBack } = useNavigation()
  const t = (key: string, values = {}) => translate(`Security.changePassword.${key}`, values)

  const finish = () => {
    goBack()
    ToastService.show({
      tone: 'positive',
      title: t('successToastTitle'),
      text: t('successToastText'),
      icon: LockInput,
    })
  }
  return (
    <ChangePasswordView
      onBack={goBack}
      onPressChangePasswordSuccess={finish}
      translations={{
        title: t('title'),
        changePasswordButtonText: t('buttonCta'),
        currentPasswordLabel: t('currentPassword'),
        newPasswordLabel: t('newPassword'),
        retypePasswordLabel: t('retypePassword'),
        errors: {
          passwordsMustMatch: t('passwordsMustMatch'),
          invalidCurrentPassword: t('invalidCurrentPassword'),
          newPasswordSameAsCurrent: t('newPasswordSameAsCurrent'),
          changePasswordFailed: t('failed'),
          changePasswordFailedDescription: t('failedDescription'),
        },
        passwordRequirements: {
          header: t('passwordRequirements.header'),
          length: t('passwordRequirements.length', { length: MIN_PASSWORD_LENGTH }),
          number: t('passwordRequirements.number'),
          specialCharacter: t('passwordRequirements.specialCharacter'),
          letter: t('passwordRequirements.letter'),
          footer: t('passwordRequirements.footer'),
        },
      }}
    />
  )
}
