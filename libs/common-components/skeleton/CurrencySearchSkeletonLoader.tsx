import { Screen } from '@veltra/design/screen'
import { ListItem } from './composites'

const ROWS = Array.from({ length: 13 }, (_, index) => index)

/** The list of currencies while it loads. */
export const CurrencySearchSkeletonLoader = () => (
  <Screen.ScrollView scrollEnabled={false}>
    {ROWS.map(row => (
      <ListItem key={row} iconSize="lg" />
    ))}
  </Screen.ScrollView>
)
