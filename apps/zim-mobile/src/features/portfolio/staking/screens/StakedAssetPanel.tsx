import { placeToCome } from '@veltra/common-components/placeToCome'

export const StakedAssetPanel = placeToCome('Staked asset')
