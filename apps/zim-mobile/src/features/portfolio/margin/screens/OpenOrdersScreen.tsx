import { placeToCome } from '@veltra/common-components/placeToCome'

export const OpenOrdersScreen = placeToCome('Open orders')
