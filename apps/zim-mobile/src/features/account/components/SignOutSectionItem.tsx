import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { isLoggingOutSelector } from '@veltra/authentication/auth'
import { CircleIcon } from '@veltra/design/circle-icon'
import { LogOut } from '@veltra/design/icons/LogOut'
import { LoadingSpinner } from '@veltra/design/loading'
import { showDialog } from '@veltra/platform/dialogs'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { useSignOut } from '../hooks/useSignOut'

export const SignOutSectionItem = () => {
  const { t } = useTranslation()
  const isLeaving = useSelector(isLoggingOutSelector)
  const signOut = useSignOut()

  const ask = () =>
    void showDialog({
      title: t('Account.signOut.logoutConfirm.title'),
      message: t('Account.signOut.logoutConfirm.body'),
      cancelable: true,
      buttons: [
        { text: t('Account.signOut.logoutConfirm.disconnect'), onPress: () => void signOut() },
        { text: t('Shared.cancel'), style: 'cancel' },
      ],
    })
  return (
    <AccountSectionItem
      isLastItem
      left={<CircleIcon icon={LogOut} />}
      title={t('Account.signOut.text')}
      right={isLeaving && <LoadingSpinner />}
      onPress={isLeaving ? undefined : ask}
    />
  )
}
