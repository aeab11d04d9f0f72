import { createStack } from '@veltra/navigation/createStack'
import { Routes } from '@veltra/navigation/Routes'
import { gatherScreens } from '../edition/gather'

const Stack = createStack(Routes.Funding, gatherScreens('funding'))

/** Deposits and withdrawals, from the choice of a currency on. */
export const FundingStackComponent = () => <Stack initialRouteName={Routes.CurrencySearch} />
