import { Foundation } from '../Foundation'
import { Text } from '../text'
import { Touchable, type TouchableProps } from '../touchable'
import { Specimens } from './Specimens'

const { color, borderRadius } = Foundation

const VARIANTS: Record<string, TouchableProps> = {
  'dims while pressed': {},
  activeBackgroundColor: { activeOpacity: 1, activeBackgroundColor: color.purple['opacity-40'] },
  activeScale: { activeOpacity: 1, activeScale: 0.98 },
  disabled: { disabled: true },
}

export const TouchableGallery = () => (
  <Specimens title="press each">
    {Object.entries(VARIANTS).map(([name, props]) => (
      <Touchable
        key={name}
        onPress={() => undefined}
        {...props}
        style={{ padding: 12, borderRadius: borderRadius[5], backgroundColor: color.purple['opacity-16'] }}
      >
        <Text>{name}</Text>
      </Touchable>
    ))}
  </Specimens>
)
