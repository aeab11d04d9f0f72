import type { ComponentType } from 'react'
import type { StyleProp, TextStyle } from 'react-native'
import { useThemeContext } from './useThemeContext'

type Styled = { style?: StyleProp<TextStyle> }

/**
 * Binds a component to a style whose colours may be palette keys, as in `{ backgroundColor: 'overlay' }`. The
 * style may also be made from the component's props, which can be more than those of the bound component.
 */
export const styledComponent = <Props extends object, Own extends object = object>(
  Kind: ComponentType<Props>,
  style: TextStyle | ((props: Props & Own) => TextStyle),
) => {
  const StyledComponent = (props: Props & Own & Styled) => {
    const { theme } = useThemeContext()
    const entries = Object.entries(typeof style === 'function' ? style(props) : style)
    const colored = Object.fromEntries(
      entries.map(([name, value]) => [name, (typeof value === 'string' && theme[value]) || value]),
    )
    return <Kind {...props} style={[colored, props.style]} />
  }
  return StyledComponent
}
