import { StackActions } from '@react-navigation/native'
import i18next from 'i18next'
import { navigationService } from '@veltra/navigation/navigationService'
import type { DialogButton } from '@veltra/platform/dialogs'
import { leaveSignUp } from '../leaveSignUp'
import { openSignIn } from '../openSignIn'
import type { CreationFailure } from './creationFailures'

const { navigate, navigateWithOptions } = navigationService

const WAYS = {
  newUsername: {
    text: 'CREATE_NEW_USERNAME',
    // Above the country, to which the user may go back.
    onPress: () => navigateWithOptions(StackActions.push('OnboardingUsername', { newUsername: true })),
  },
  newEmail: { text: 'ENTER_NEW_EMAIL', onPress: () => navigate('OnboardingEmail', {}) },
  newPassword: {
    text: 'ENTER_NEW_PASSWORD',
    onPress: () => navigate('OnboardingPassword', { newPassword: true }),
  },
  signIn: { text: 'SIGN_IN', onPress: () => openSignIn() },
  cancel: { text: 'CANCEL', style: 'cancel', onPress: () => leaveSignUp() },
} satisfies Record<string, DialogButton>

const WAYS_OUT: Readonly<Record<CreationFailure, readonly (keyof typeof WAYS)[]>> = {
  USERNAME_TAKEN: ['newUsername'],
  EMAIL_TAKEN: ['newEmail', 'signIn'],
  EMAIL_REFUSED: ['newEmail'],
  PASSWORD_USES_COMMON_WORDS: ['cancel', 'newPassword'],
  PASSWORD_REFUSED: ['cancel', 'newPassword'],
  RATE_LIMIT: ['cancel'],
  REFUSED: ['cancel'],
  GENERIC: ['cancel'],
}

/** What the alert about a failure offers. */
export const getWaysOut = (code: CreationFailure): readonly DialogButton[] =>
  WAYS_OUT[code]
    .map(name => WAYS[name])
    .map(({ text, ...way }) => ({ ...way, text: i18next.t(`ONBOARDING.CREATE_ACCOUNT.${text}`) }))
