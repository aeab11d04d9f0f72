import { useTranslation } from 'react-i18next'
import { useStore } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { NumberValue } from '@veltra/framework/NumberValue'
import type { RootState } from '@veltra/framework/state'
import { tickersService } from '@veltra/market-data/tickers/service'
import { setPrice } from '@veltra/order-form/draft/actions'
import { useFillLimitPrice } from '../hooks/useFillLimitPrice'
import { forgetSizeErrors } from './forgetSizeErrors'

const SIDES = {
  bid: { label: 'CreateTrade.best-bid', event: 'Order Form - Best bid pressed' },
  ask: { label: 'CreateTrade.best-ask', event: 'Order Form - Best ask pressed' },
} as const

/** Fill in the best prices of the book as they are when the button is pressed. */
export const BestBidBestAskButtons = ({ base, quote }: { base: string; quote: string }) => {
  const { t } = useTranslation()
  const { isScreenNarrow } = useScreenSize()
  const store = useStore<RootState>()
  useFillLimitPrice(base, quote)

  const fill = (side: 'bid' | 'ask') => {
    trackEvent(SIDES[side].event, { product: 'spotMargin' })
    const price = tickersService.getTicker(base, quote)?.[side]
    if (!price) return
    store.dispatch(setPrice(base + quote, new NumberValue(price)))
    forgetSizeErrors(store)
  }
  return (
    <Layout horizontal={!isScreenNarrow} gap={2}>
      {(['bid', 'ask'] as const).map(side => (
        <Button
          key={side}
          text={t(SIDES[side].label)}
          size="xs"
          tone="neutral"
          emphasis="medium"
          onPress={() => fill(side)}
        />
      ))}
    </Layout>
  )
}
