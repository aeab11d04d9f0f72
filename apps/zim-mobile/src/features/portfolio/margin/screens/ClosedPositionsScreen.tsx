import { placeToCome } from '@veltra/common-components/placeToCome'

export const ClosedPositionsScreen = placeToCome('Closed positions')
