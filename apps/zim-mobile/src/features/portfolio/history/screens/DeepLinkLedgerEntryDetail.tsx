import { placeToCome } from '@veltra/common-components/placeToCome'

export const DeepLinkLedgerEntryDetail = placeToCome('Ledger entry')
