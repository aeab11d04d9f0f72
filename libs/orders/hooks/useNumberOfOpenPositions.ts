import { toCome } from '@veltra/framework/toCome'

/** Undefined until they are known. */
export const useNumberOfOpenPositions = toCome(
  'How many positions are open',
  (): number | undefined => undefined,
)
