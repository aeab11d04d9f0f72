import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioHistoryFiltersFuturesPanel = placeToCome('Futures history filters')
