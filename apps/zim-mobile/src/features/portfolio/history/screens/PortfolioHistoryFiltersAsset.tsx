import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioHistoryFiltersAsset = placeToCome('Filter by asset')
