import { createStack } from '@veltra/navigation/createStack'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'

const Stack = createStack(Routes.Account, gatherScreens('account'))

/** The tab of the account: what features let the user set. */
export const AccountStackComponent = () => <Stack initialRouteName={Routes.AccountMain} />
