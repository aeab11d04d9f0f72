import { toCome } from '@veltra/framework/toCome'

/** Gives what ends a deposit of a coin: back does not lead into it again. */
export const useNavigateToDeposited: (assetId: string) => () => void = toCome(
  'The end of a deposit',
  () => () => {},
)
