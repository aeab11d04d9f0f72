import { placeToCome } from '@veltra/common-components/placeToCome'

export const MarketMenu = placeToCome('What to do with a market')
