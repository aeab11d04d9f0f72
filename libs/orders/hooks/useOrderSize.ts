import { toCome } from '@veltra/framework/toCome'

/** The size of an order as amounts of its base asset are written; empty without a pair. */
export const useOrderSize = toCome(
  'The size of an order, formatted',
  ({ pair, size }: { pair?: string; size: number | string }) => (pair ? String(size) : ''),
)
