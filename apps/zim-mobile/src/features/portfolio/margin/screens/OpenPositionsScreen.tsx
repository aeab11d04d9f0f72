import { placeToCome } from '@veltra/common-components/placeToCome'

export const OpenPositionsScreen = placeToCome('Open positions')
