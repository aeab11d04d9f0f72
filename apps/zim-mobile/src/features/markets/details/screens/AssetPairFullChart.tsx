import { placeToCome } from '@veltra/common-components/placeToCome'

export const AssetPairFullChart = placeToCome('Chart')
