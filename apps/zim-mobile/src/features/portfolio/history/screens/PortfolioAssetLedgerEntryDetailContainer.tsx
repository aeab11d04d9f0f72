import { placeToCome } from '@veltra/common-components/placeToCome'

export const PortfolioAssetLedgerEntryDetailContainer = placeToCome('Ledger entry')
