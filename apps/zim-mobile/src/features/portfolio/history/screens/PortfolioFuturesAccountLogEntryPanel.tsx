import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioFuturesAccountLogEntryPanel = placeToCome('Futures ledger entry')
