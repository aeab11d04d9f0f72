import { placeToCome } from '@veltra/common-components/placeToCome'

export const HomeFilterPanel = placeToCome('Filter markets')
