import { placeToCome } from '@veltra/common-components/placeToCome'
import { emptySliceReducer } from '@veltra/framework/placeholders'

export { portfolioFlags } from '@veltra/app-shared/flags/tables/portfolio'
export { fetchLedgerEntries, TradeBalancesActions } from './state/actions'
export { BalancesStackComponent } from './BalancesStack'
export { portfolioRootScreens } from './rootScreens'

export const balancesReducer = emptySliceReducer
export const ledgerReducer = emptySliceReducer

export const PortfolioAssetLedgerEntryDetailContainer = placeToCome('Ledger entry')
export const PortfolioFuturesAccountLogEntryPanel = placeToCome('Futures ledger entry')
export const PortfolioHistoryFilters = placeToCome('History filters')
export const PortfolioHistoryFiltersFuturesPanel = placeToCome('Futures history filters')
export const StakedAssetPanel = placeToCome('Staked asset')
export const DeepLinkLedgerEntryDetail = placeToCome('Ledger entry')
