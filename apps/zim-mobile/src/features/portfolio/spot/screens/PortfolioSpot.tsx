import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioSpot = placeToCome('Spot')
