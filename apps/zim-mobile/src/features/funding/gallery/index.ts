import { DepositGallery } from './DepositGallery'
import { FundingCardGallery } from './FundingCardGallery'
import { MethodGallery } from './MethodGallery'
import { StartGallery } from './StartGallery'

export const gallery = {
  'Funding cards': FundingCardGallery,
  'Funding methods': MethodGallery,
  'Start of a deposit or withdrawal': StartGallery,
  'Before a deposit': DepositGallery,
}
