import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioHistoryScreen = placeToCome('History')
