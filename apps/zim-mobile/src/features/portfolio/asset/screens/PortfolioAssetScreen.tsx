import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioAssetScreen = placeToCome('Asset')
