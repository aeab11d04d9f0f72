import { createIcon } from './core/createIcon'

export const AssetPair = createIcon('AssetPair', {
  lines: 'M8.52 15.48a6.5 6.5 0 1 1 6.96-6.96m-.48 12.98a6.5 6.5 0 1 0 0-13 6.5 6.5 0 0 0 0 13z',
})
