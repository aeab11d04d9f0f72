import type { StackScreen } from '@veltra/navigation/createStack'
import type { Feature } from '@veltra/navigation/Feature'
import { FullScreenLayout, PanelLayout } from '@veltra/navigation/layouts'
import { lazyScreen } from '@veltra/navigation/lazyScreen'
import { Routes } from '@veltra/navigation/Routes'

const Email = lazyScreen(() => import('./screens/OnboardingEmailView').then(m => m.OnboardingEmailView))
const Username = lazyScreen(() =>
  import('./screens/OnboardingUsernameView').then(m => m.OnboardingUsernameView),
)
const Password = lazyScreen(() =>
  import('./screens/OnboardingPasswordView').then(m => m.OnboardingPasswordView),
)
const Country = lazyScreen(() => import('./screens/OnboardingCountryView').then(m => m.OnboardingCountryView))
const Region = lazyScreen(() => import('./screens/OnboardingRegionView').then(m => m.OnboardingRegionView))
const VerifyEmail = lazyScreen(() =>
  import('./screens/OnboardingVerifyEmailView').then(m => m.OnboardingVerifyEmailView),
)
const ActivationTips = lazyScreen(() =>
  import('./screens/OnboardingAccountActivationTipsPanel').then(m => m.OnboardingAccountActivationTipsPanel),
)
const CreateAccountAbandonPanel = lazyScreen(() =>
  import('./screens/CreateAccountAbandonPanel').then(m => m.CreateAccountAbandonPanel),
)
const AccountActivated = lazyScreen(() => import('./screens/AccountActivated').then(m => m.AccountActivated))
const AccountActivatedAbandonPanel = lazyScreen(() =>
  import('./screens/AccountActivatedAbandonPanel').then(m => m.AccountActivatedAbandonPanel),
)
const DropdownOptionsPanel = lazyScreen(() =>
  import('./screens/DropdownOptionsPanel').then(m => m.DropdownOptionsPanel),
)

const NotificationOptIn = lazyScreen(() =>
  import('./screens/NotificationOptIn').then(m => m.NotificationOptIn),
)
const PlaidFundYourAccount = lazyScreen(() =>
  import('./screens/PlaidFundYourAccount').then(m => m.PlaidFundYourAccount),
)
const Welcome = lazyScreen(() => import('./screens/WelcomeScreen').then(m => m.WelcomeScreen))

/** Also while the user is being verified: the address may lie in another country, and the account was just activated. */
const inBothStacks: readonly StackScreen[] = [
  ['OnboardingCountry', Country],
  ['OnboardingRegion', Region],
  ['OnboardingAccountActivated', AccountActivated, { gestureEnabled: false }],
  [Routes.AccountActivatedAbandonPanel, AccountActivatedAbandonPanel, PanelLayout],
]

/** The screens of this feature, by the stack of the app that holds them. */
export const screens: Feature['screens'] = {
  signUp: [
    ['OnboardingEmail', Email],
    ['OnboardingUsername', Username],
    ['OnboardingPassword', Password],
    ['OnboardingNotificationOptIn', NotificationOptIn],
    ['OnboardingVerifyEmail', VerifyEmail, { gestureEnabled: false }],
    ['OnboardingAccountActivationTipsPanel', ActivationTips, PanelLayout],
    ['CreateAccountAbandonPanel', CreateAccountAbandonPanel, PanelLayout],
    ...inBothStacks,
  ],
  verification: inBothStacks,
  login: [[Routes.Welcome, Welcome]],
  root: [
    [Routes.DropdownOptionsPanel, DropdownOptionsPanel, FullScreenLayout],
    [Routes.PlaidFundYourAccount, PlaidFundYourAccount, FullScreenLayout],
  ],
}
