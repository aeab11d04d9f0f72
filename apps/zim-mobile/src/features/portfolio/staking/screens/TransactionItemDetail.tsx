import { placeToCome } from '@veltra/common-components/placeToCome'

export const TransactionItemDetail = placeToCome('Pending transaction')
