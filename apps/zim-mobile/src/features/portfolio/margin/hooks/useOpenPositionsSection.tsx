import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { toCome } from '@veltra/framework/toCome'
import type { PortfolioSection } from '../../sections'

/** The open margin positions of an asset, or of all: the first, or all of them. */
export const useOpenPositionsSection = toCome(
  'The open margin positions of an asset',
  (_assetId?: string, _showAll?: boolean): PortfolioSection => ({
    title: '',
    data: EMPTY_ARRAY,
    renderItem: () => null,
    keyExtractor: (_row, index) => `open-position-${index}`,
  }),
)
