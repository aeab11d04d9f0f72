import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioStaking = placeToCome('Earn')
