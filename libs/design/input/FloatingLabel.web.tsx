/*
 * Moves the label in the browser by writing its measures straight to the element, while a CSS
 * transition animates them. The parent's `setRaised` stores the new state in a ref and calls
 * `move`, so no render is needed.
 */
import { useImperativeHandle, useLayoutEffect, useRef } from 'react'
import { StyleSheet, Text, type TextStyle } from 'react-native'
import { useTypeStyle } from '../hooks'
import { useTheme } from '../theme'
import { LABEL_COLOR, LABEL_DURATION, toLabelPlaces, type FloatingLabelProps } from './labelPlaces'

/** The label that makes room for the text. The field tells it to screen readers itself. */
export const FloatingLabel = ({ ref, children, isRaisedAtFirst, ...sizes }: FloatingLabelProps) => {
  const element = useRef<Text>(null)
  const isRaised = useRef(isRaisedAtFirst)

  const move = () => {
    // `false` picks entry 0, the resting place, and `true` entry 1.
    const place = toLabelPlaces(sizes)[Number(isRaised.current)]
    const { style } = element.current as unknown as HTMLElement
    Object.entries(place ?? {}).forEach(([key, points]) =>
      style.setProperty(TO_CSS[key] ?? key, `${points}px`),
    )
  }
  // Without a dependency list it runs after each render and before the paint, so changed sizes
  // reach the element too.
  useLayoutEffect(move)
  useImperativeHandle(ref, () => ({
    setRaised: next => {
      isRaised.current = next
      move()
    },
  }))
  return (
    <Text
      ref={element}
      numberOfLines={1}
      aria-hidden
      style={[useTypeStyle('plex/14/regular'), styles.label, { color: LABEL_COLOR[useTheme()] }]}
    >
      {children}
    </Text>
  )
}

/**
 * `setProperty` wants hyphenated names; `top` is the same in both and falls through.
 */
const TO_CSS: Record<string, string> = { fontSize: 'font-size', lineHeight: 'line-height' }

const styles = StyleSheet.create({
  label: {
    position: 'absolute',
    left: 0,
    right: 0,
    pointerEvents: 'none',
    transitionProperty: 'font-size, line-height, top',
    transitionDuration: `${LABEL_DURATION}ms`,
    transitionTimingFunction: 'cubic-bezier(0.45, 0, 0.55, 1)',
  } as TextStyle,
})
