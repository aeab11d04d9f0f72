import type { AssetPair } from '@veltra/api/operations/marketRecords'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'

/** Fees in per cent, from a volume in US dollars on. */
export interface FeeTierRow {
  volume: number
  maker?: number
  taker: number
}

/** Where a market has no fees of its own for makers, they pay as takers do. */
export const feesFromPair = (pair?: Pick<AssetPair, 'fees' | 'fees_maker'>): readonly FeeTierRow[] =>
  pair?.fees?.map(({ volume, percent_fee }, index) => ({
    volume: Number(volume),
    maker: (pair.fees_maker ?? pair.fees)[index]?.percent_fee,
    taker: percent_fee,
  })) ?? EMPTY_ARRAY

/** The last tier whose volume is reached; nothing while the volume isn't known. */
export const getCurrentTier = (tiers: readonly FeeTierRow[], volume?: number) =>
  volume === undefined ? undefined : tiers.findLast(tier => tier.volume <= volume)
