import { placeToCome } from '@veltra/common-components/placeToCome'

export const BalancesScreen = placeToCome('Balances')
