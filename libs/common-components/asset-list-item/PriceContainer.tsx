import type { ReactNode } from 'react'
import { useAssetValueConvertPrice } from '@veltra/market-data/conversion'

export type PriceContainerProps = {
  base: string
  quote: string
  /** Gets the price of one `base` in `quote`, null while there is none. */
  children: (price: number | null) => ReactNode
}

/** Draws its children anew with each price, and nothing around them. */
export const PriceContainer = ({ base, quote, children }: PriceContainerProps) =>
  children(useAssetValueConvertPrice(base, quote))
