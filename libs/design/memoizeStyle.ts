import { StyleSheet, type TextStyle } from 'react-native'

/**
 * Makes a style once for each set of inputs, gives the identical record from then on and registers it. Browsers draw
 * registered styles as shared classes, several times faster than styles made while rendering. For inputs of few
 * values, such as tokens; callers write them in a fixed order.
 */
export const memoizeStyle = <Inputs extends object, Style extends TextStyle>(
  create: (inputs: Inputs) => Style,
) => {
  const styles = new Map<string, Style>()
  return (inputs: Inputs) => {
    const key = Object.values(inputs).join()
    let style = styles.get(key)
    if (!style) {
      style = StyleSheet.create({ style: create(inputs) }).style
      styles.set(key, style)
    }
    return style
  }
}
