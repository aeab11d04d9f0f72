import { useState } from 'react'
import { Modal, StyleSheet, View } from 'react-native'
import Animated from 'react-native-reanimated'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Button } from '@veltra/design/button'
import { Foundation } from '@veltra/design/Foundation'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { SwipeToConfirm } from '@veltra/design/swipe-to-confirm'
import { Text } from '@veltra/design/text'
import { useTheme } from '@veltra/design/theme'
import { useTradeConfirmAnimation } from '../trade-confirmation'

const { color, spacing } = Foundation
const SURFACE = { light: color.grey[100], dark: color.grey[1100] }
const BACKGROUND = { light: color.white.pure, dark: color.black.pure }

const TITLE = 'Review your order'
const ORDER = 'Buy 0.25 BTC'
const DONE = 'You bought 0.25 BTC'

const Review = ({ onClose }: { onClose: () => void }) => {
  const theme = useTheme()
  const animation = useTradeConfirmAnimation()
  const [isSending, setIsSending] = useState(false)
  const send = () => {
    setIsSending(true)
    animation.startAnimation()
  }
  return (
    <View style={[styles.screen, { backgroundColor: BACKGROUND[theme] }]}>
      <Animated.View
        onLayout={animation.onCardLayout}
        style={[styles.card, { backgroundColor: SURFACE[theme] }, animation.viewHeightStyle]}
      >
        <Animated.View style={[styles.icon, animation.assetIconStyle]}>
          <AssetIcon asset="XBT" size="xl" />
        </Animated.View>
        <Animated.View style={[styles.success, animation.successTextStyle]}>
          <Text type="heading3">{DONE}</Text>
          <Button text="Done" emphasis="medium" size="md" onPress={onClose} />
        </Animated.View>
        <Animated.View style={[styles.review, animation.successOpacity]}>
          <Text type="heading3">{ORDER}</Text>
          <SwipeToConfirm
            text="Swipe to buy"
            isLoading={isSending}
            onComplete={send}
            scale={animation.swipeSpinnerScale}
          />
        </Animated.View>
      </Animated.View>
      <Animated.View style={[styles.header, animation.animatedHeaderStyle]}>
        <Animated.View style={animation.navBarOpacity}>
          <Text textAlign="center">{TITLE}</Text>
        </Animated.View>
      </Animated.View>
    </View>
  )
}

export const TradeConfirmationGallery = () => {
  const [isOpen, setIsOpen] = useState(false)
  const close = () => setIsOpen(false)
  return (
    <Specimens title="from a review to a success card">
      <Button text="Review an order" size="sm" onPress={() => setIsOpen(true)} />
      <Modal visible={isOpen} onRequestClose={close}>
        <Review onClose={close} />
      </Modal>
    </Specimens>
  )
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  card: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  icon: { position: 'absolute' },
  success: { position: 'absolute', alignItems: 'center', gap: spacing[6] },
  review: {
    position: 'absolute',
    left: spacing[5],
    right: spacing[5],
    bottom: spacing[8],
    alignItems: 'center',
    gap: spacing[8],
  },
})
