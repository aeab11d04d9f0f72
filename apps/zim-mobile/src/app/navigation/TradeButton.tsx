import { useRoute } from '@react-navigation/native'
import { useTranslation } from 'react-i18next'
import { StyleSheet, View } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking'
import { useZimButtonColors } from '@veltra/design/button/colors'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Trade } from '@veltra/design/icons/Trade'
import { Touchable } from '@veltra/design/touchable'
import { useOpenCreateTrade } from '@veltra/orders/hooks/useOpenCreateTrade'

const { color, spacing } = Foundation
const TradeIcon = getFoundationalComponent(Trade)

/** Stands in the tab bar but is no tab: it opens the order form from wherever the user is. */
export const TradeButton = () => {
  const { t } = useTranslation()
  const { name } = useRoute()
  const { backgroundColor, activeBackgroundColor } = useZimButtonColors({ emphasis: 'high', tone: 'primary' })
  const { onOpenCreateTrade } = useOpenCreateTrade()

  const press = () => {
    trackEvent('Trade button Pressed', { pageAccessedFrom: name })
    onOpenCreateTrade()
  }
  return (
    <View style={styles.slot}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={t('Tabs.trade')}
        onPress={press}
        activeOpacity={1}
        activeScale={0.98}
        activeBackgroundColor={activeBackgroundColor}
        style={[styles.button, { backgroundColor }]}
      >
        <TradeIcon size={32} color={color.white.pure} />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  slot: { alignItems: 'center', paddingTop: spacing[4] },
  button: { width: 48, height: 48, borderRadius: 32, alignItems: 'center', justifyContent: 'center' },
})
