import type { Link } from '@veltra/navigation/Link'
import { Routes } from '@veltra/navigation/Routes'

export const links: readonly Link[] = [
  { path: 'goToAccount', to: Routes.AccountMain },
  { path: 'goToSupport', to: Routes.Support },
  { path: 'goToAccountSettings', to: Routes.Settings },
  { path: 'goToAccountSecurity', to: Routes.Security, isPrivate: true },
  { path: 'goToLanguageSelect', to: Routes.AppLanguageSettings },
]
