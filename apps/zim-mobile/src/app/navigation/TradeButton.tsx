import { useRoute } from '@react-navigation/native'
import { Pressable, StyleSheet, View } from 'react-native'
import { trackEvent } from '@veltra/app-shared/tracking'
import { Foundation, getFoundationalComponent } from '@veltra/design/Foundation'
import { Trade } from '@veltra/design/icons/Trade'
import { useTheme } from '@veltra/design/theme'
import { useOpenCreateTrade } from '../../features/orders'

const { color } = Foundation
const TradeIcon = getFoundationalComponent(Trade)
const PRESSED = { light: color.purple[600], dark: color.purple[400] }

/** Stands in the tab bar but is no tab: it opens the order form from wherever the user is. */
export const TradeButton = () => {
  const theme = useTheme()
  const { name } = useRoute()
  const { onOpenCreateTrade } = useOpenCreateTrade()

  const press = () => {
    trackEvent('Trade button Pressed', { pageAccessedFrom: name })
    onOpenCreateTrade()
  }
  return (
    <View style={styles.slot}>
      <Pressable
        accessibilityRole="button"
        accessibilityLabel="Trade"
        onPress={press}
        style={({ pressed }) => [
          styles.button,
          pressed && { backgroundColor: PRESSED[theme], transform: [{ scale: 0.98 }] },
        ]}
      >
        <TradeIcon size={32} color={color.white.pure} />
      </Pressable>
    </View>
  )
}

const styles = StyleSheet.create({
  slot: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  button: {
    width: 48,
    height: 48,
    borderRadius: 32,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.purple[500],
  },
})
