import { DepositGallery } from './DepositGallery'
import { FundingCardGallery } from './FundingCardGallery'
import { MethodGallery } from './MethodGallery'

export const gallery = {
  'Funding cards': FundingCardGallery,
  'Funding methods': MethodGallery,
  'Before a deposit': DepositGallery,
}
