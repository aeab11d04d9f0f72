import { useAnimatedStyle, useDerivedValue } from 'react-native-reanimated'
import { useChartInteractionsContext } from '../context'

/**
 * While a finger scrubs, an outer view with the negative style around an inner one with the other shows only what lies
 * left of the finger; the content stays in place.
 */
export const useChartTransforms = () => {
  const { active, x, chartWidth } = useChartInteractionsContext()
  const offset = useDerivedValue(() => (active.get() ? chartWidth - x.get() : 0))
  const transformStyle = useAnimatedStyle(() => ({ transform: [{ translateX: offset.get() }] }))
  const transformNegativeStyle = useAnimatedStyle(() => ({
    overflow: 'hidden',
    transform: [{ translateX: -offset.get() }],
  }))
  return { transformStyle, transformNegativeStyle }
}
