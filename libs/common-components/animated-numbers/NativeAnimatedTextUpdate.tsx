import { useState, type ReactNode } from 'react'
import { StyleSheet, View, type TextStyle } from 'react-native'
import Animated, { useReducedMotion } from 'react-native-reanimated'

export type TextUpdateAnimation = {
  /** The new characters come in this colour and fade to their own. */
  animateInColor?: string
  /** Characters are compared from the left; from the first other one on, all come anew. */
  textUpdateStrategy: 'ltr'
  /** Which way the new characters move. */
  animationVerticalDirection: 'down' | 'up'
  /** Which of them comes first: "rtl" begins at the right. */
  animationHorizontalDirection: 'rtl' | 'ltr'
}

export type NativeAnimatedTextUpdateProps = TextUpdateAnimation & {
  text: string
  style: TextStyle
  align?: 'left' | 'center' | 'right'
  /** Gives the view its size. */
  children?: ReactNode
}

const DURATION = 350
const DELAY_PER_CHARACTER = 25

type Character = { character: string; key: string; delay?: number }

const compare = (
  previous: Character[],
  text: string,
  version: number,
  direction: TextUpdateAnimation['animationHorizontalDirection'],
): Character[] => {
  const characters = [...text]
  const firstChange = characters.findIndex((character, index) => character !== previous[index]?.character)
  return characters.map((character, index) => {
    const same = previous[index]
    if (same && (firstChange < 0 || index < firstChange)) return same
    const place = direction === 'ltr' ? index - firstChange : characters.length - 1 - index
    return { character, key: `${version}/${index}`, delay: place * DELAY_PER_CHARACTER }
  })
}

/** Draws a text and moves the characters into place that a new text changes. */
export const NativeAnimatedTextUpdate = ({
  text,
  style,
  align = 'left',
  children,
  animateInColor,
  animationVerticalDirection,
  animationHorizontalDirection,
}: NativeAnimatedTextUpdateProps) => {
  const isMotionReduced = useReducedMotion()
  const [drawn, setDrawn] = useState(() => ({
    text,
    version: 0,
    characters: [...text].map((character, index): Character => ({ character, key: `0/${index}` })),
  }))
  if (text !== drawn.text) {
    const version = drawn.version + 1
    const characters = compare(drawn.characters, text, version, animationHorizontalDirection)
    setDrawn({ text, version, characters })
  }

  const { overflow, backgroundColor, ...textStyle } = style
  const shift = (textStyle.lineHeight ?? 20) / 2
  const entrance = {
    color: animateInColor ?? textStyle.color,
    opacity: isMotionReduced ? 1 : 0,
    translateY: isMotionReduced ? 0 : animationVerticalDirection === 'down' ? -shift : shift,
  }
  return (
    <View style={{ overflow, backgroundColor }}>
      {children}
      {/* Screen readers have the text that gives the view its size. */}
      <View
        aria-hidden
        importantForAccessibility="no-hide-descendants"
        style={[styles.characters, styles[align]]}
      >
        {drawn.characters.map(({ key, ...character }) => (
          <AnimatedCharacter key={key} {...character} style={textStyle} entrance={entrance} />
        ))}
      </View>
    </View>
  )
}

type Entrance = { color: TextStyle['color']; opacity: number; translateY: number }

const toAnimation = ({ translateY, ...from }: Entrance, delay: number) => ({
  animationName: { from: { ...from, transform: [{ translateY }] } },
  animationDuration: DURATION,
  animationDelay: delay,
  animationTimingFunction: 'ease-out' as const,
  animationFillMode: 'backwards' as const,
})

const AnimatedCharacter = ({
  character,
  delay,
  style,
  entrance,
}: Omit<Character, 'key'> & { style: TextStyle; entrance: Entrance }) => {
  // A later change must not move what stays in place.
  const [animation] = useState(() => delay !== undefined && toAnimation(entrance, delay))
  return <Animated.Text style={[style, animation]}>{character}</Animated.Text>
}

const styles = StyleSheet.create({
  characters: { position: 'absolute', inset: 0, flexDirection: 'row', pointerEvents: 'none' },
  left: { justifyContent: 'flex-start' },
  center: { justifyContent: 'center' },
  right: { justifyContent: 'flex-end' },
})
