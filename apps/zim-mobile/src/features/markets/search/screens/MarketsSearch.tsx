import { placeToCome } from '@veltra/common-components/placeToCome'

export const MarketsSearch = placeToCome('Search')
