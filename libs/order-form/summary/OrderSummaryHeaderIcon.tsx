import { View } from 'react-native'
import { ZimAssetPairIcon } from '@veltra/design/asset-icon'
import { SIZE } from './constants'
import { OrderErrorIcon } from './OrderErrorIcon'
import { OrderReviewSuccessIcon } from './OrderReviewSuccessIcon'

/** How the order stands that a confirmation is about; anything else while it is reviewed or sent. */
export type OrderStatus = 'created' | 'edited' | 'rejected' | 'unfilled' | (string & {})

export const isAccepted = (status?: OrderStatus | null) => status === 'created' || status === 'edited'

interface OrderSummaryHeaderIconProps {
  base: string
  quote: string
  orderStatus?: OrderStatus | null
  isFatFingerWarning?: boolean
}

const chooseIcon = ({ base, quote, orderStatus, isFatFingerWarning }: OrderSummaryHeaderIconProps) => {
  if (isFatFingerWarning || orderStatus === 'rejected' || orderStatus === 'unfilled')
    return <OrderErrorIcon />
  if (isAccepted(orderStatus)) return <OrderReviewSuccessIcon />
  return <ZimAssetPairIcon base={base} quote={quote} size="xl" />
}

export const OrderSummaryHeaderIcon = (props: OrderSummaryHeaderIconProps) => (
  <View testID="OrderConfirmationHeaderIcon" style={BOX}>
    {chooseIcon(props)}
  </View>
)

const BOX = { width: SIZE, height: SIZE, alignItems: 'center', justifyContent: 'center' } as const
