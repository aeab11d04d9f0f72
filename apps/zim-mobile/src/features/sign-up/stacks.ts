import { placeToCome } from '@veltra/common-components/placeToCome'
import type { StackScreen } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const DropdownOptionsPanel = lazyScreen(() =>
  import('./screens/DropdownOptionsPanel').then(m => m.DropdownOptionsPanel),
)

/** Also while the user is being verified: the address may lie in another country, and the account was just activated. */
const inBothStacks: readonly StackScreen[] = [
  ['OnboardingCountry', placeToCome('Your country')],
  ['OnboardingRegion', placeToCome('Your region')],
  ['OnboardingAccountActivated', placeToCome('Your account is ready')],
  [Routes.AccountActivatedAbandonPanel, placeToCome('Verify later'), PanelLayout],
]

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  signUp: [
    ['OnboardingEmail', placeToCome('Create an account')],
    ['OnboardingUsername', placeToCome('Choose a user name')],
    ['OnboardingPassword', placeToCome('Choose a password')],
    ['OnboardingNotificationOptIn', placeToCome('Notifications')],
    ['OnboardingVerifyEmail', placeToCome('Verify your e-mail'), { gestureEnabled: false }],
    ['OnboardingAccountActivationTipsPanel', placeToCome('No code?'), PanelLayout],
    ['CreateAccountAbandonPanel', placeToCome('Leave the sign-up?'), PanelLayout],
    ...inBothStacks,
  ],
  verification: inBothStacks,
  root: [[Routes.DropdownOptionsPanel, DropdownOptionsPanel, FullScreenLayout]],
}
