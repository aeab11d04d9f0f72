import { DepositGallery } from './DepositGallery'
import { FundingCardGallery } from './FundingCardGallery'

export const gallery = { 'Funding cards': FundingCardGallery, 'Before a deposit': DepositGallery }
