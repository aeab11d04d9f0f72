import { EMPTY_ARRAY } from '@veltra/market-data/collections'
import { toCome } from '@veltra/framework/toCome'
import { useOpenOrdersData } from '@veltra/orders/hooks/useOpenOrdersData'
import type { PortfolioSection } from '../../sections'

type OpenOrdersSection = PortfolioSection & ReturnType<typeof useOpenOrdersData>

/** The open spot orders of an asset: the newest, or all of them. */
export const useOpenOrdersSection = toCome(
  'The open orders of an asset',
  (_assetId: string, _showAll?: boolean): OpenOrdersSection => ({
    ...useOpenOrdersData(),
    title: '',
    data: EMPTY_ARRAY,
    renderItem: () => null,
    keyExtractor: (_row, index) => `open-order-${index}`,
  }),
)
