import { portfolioFlags } from '@veltra/app-shared/flags/tables/portfolio'
import type { Feature } from '@veltra/navigation/Feature'
import { balancesReducer } from '@veltra/portfolio/balances/reducer'
import { historicalBalancesReducer } from '@veltra/portfolio/history/reducer'
import { ledgerReducer } from '@veltra/portfolio/ledger/reducer'
import { links } from './routes'
import { screens } from './stacks'
import { texts } from './texts'

export const portfolio = {
  slices: { balances: balancesReducer, historicalBalances: historicalBalancesReducer, ledger: ledgerReducer },
  effects: () => import('./effects'),
  flags: portfolioFlags,
  screens,
  links,
  texts,
} satisfies Feature
