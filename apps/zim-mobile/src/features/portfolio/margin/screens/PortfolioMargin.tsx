import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioMargin = placeToCome('Margin')
