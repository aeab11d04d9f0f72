import { useTranslation } from 'react-i18next'
import { useDispatch, useSelector } from 'react-redux'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useScreenSize } from '@veltra/common-components/hooks/useScreenSize'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { NumberValue } from '@veltra/framework/NumberValue'
import { dismissKeyboard } from '@veltra/platform/keyboard'
import { getForm } from '../forms'
import { useBidAsk } from '../hooks/useBidAsk'
import { useFillLimitPrice } from '../hooks/useFillLimitPrice'
import type { EditingProps } from '../types'

const EVENTS = {
  bestBid: 'Futures Order Form - Best bid pressed',
  bestAsk: 'Futures Order Form - Best ask pressed',
} as const

/** Take over a price of the market. */
export const BestBidBestAskButtons = ({ isEditing }: EditingProps) => {
  const { t } = useTranslation()
  const { isScreenNarrow } = useScreenSize()
  const dispatch = useDispatch()
  const form = getForm(isEditing)
  const id = useSelector(form.id) ?? ''
  const { bid, ask } = useBidAsk(useSelector(form.symbol))
  useFillLimitPrice(bid, ask, isEditing)

  const take = (name: keyof typeof EVENTS, price: number | undefined) => {
    trackEvent(EVENTS[name], { product: 'futures' })
    // The total that was typed at the price before must not go on standing there.
    dismissKeyboard()
    if (price) dispatch(form.setLimitPrice(id, new NumberValue(price)))
  }
  const look = { tone: 'neutral', size: 'xs', emphasis: 'medium' } as const
  return (
    <Layout horizontal={!isScreenNarrow} gap={2} testID="FuturesBestBidAsk">
      <Button {...look} text={t('CreateFuturesTrade.bestBid')} onPress={() => take('bestBid', bid)} />
      <Button {...look} text={t('CreateFuturesTrade.bestAsk')} onPress={() => take('bestAsk', ask)} />
    </Layout>
  )
}
