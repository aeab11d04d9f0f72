import i18next from 'i18next'
import { navigationService } from '@veltra/navigation/navigationService'
import { Routes } from '@veltra/navigation/Routes'
import { showDialog } from '@veltra/platform/dialogs'

/**
 * For who was signed out without asking for it. Signing in leads back to where they were, which may be where they were about
 * to send money a second time.
 */
export const tellSignedOut = (reason = 'SignedOut.message') =>
  void showDialog({
    title: i18next.t('SignedOut.title'),
    message: i18next.t(reason),
    buttons: [
      { text: i18next.t('SignedOut.later'), style: 'cancel' },
      {
        text: i18next.t('Login.signIn'),
        onPress: () =>
          navigationService.navigate(Routes.Login, { screen: Routes.AuthUsernamePasswordSignIn }),
      },
    ],
    cancelable: true,
  })
