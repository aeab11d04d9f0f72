import { toCome } from '@veltra/framework/toCome'

/** Gives what shows the history of an asset, or of all. */
export const useNavigateToTransactionHistory: (assetId?: string) => () => void = toCome(
  'From funding to the history',
  () => () => {},
)
