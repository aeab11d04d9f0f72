import { link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links = [
  link('goToAccount', Routes.AccountMain),
  link('goToSupport', Routes.Support),
  link('goToAccountSettings', Routes.Settings),
  link('goToAccountSecurity', Routes.Security, { isPrivate: true }),
  link('goToLanguageSelect', Routes.AppLanguageSettings, { isPanel: true }),
]
