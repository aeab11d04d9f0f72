import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioHistoryFilters = placeToCome('History filters')
