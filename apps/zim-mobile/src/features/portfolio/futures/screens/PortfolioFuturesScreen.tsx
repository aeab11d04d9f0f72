import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioFuturesScreen = placeToCome('Futures')
