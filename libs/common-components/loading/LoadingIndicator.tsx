import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { layout, styledComponent } from '@veltra/design/palette'

type Margins = { marginTop?: number; marginBottom?: number }

/** A spinner among the components that take their colours from the palettes. */
export const LoadingIndicator = styledComponent<ActivityIndicatorProps, Margins>(
  ActivityIndicator,
  ({ marginTop = 0, marginBottom = 3 * layout.SPACING }) => ({ marginTop, marginBottom }),
)
