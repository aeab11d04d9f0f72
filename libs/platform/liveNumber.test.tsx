/*
 * Binds a Reanimated style to a hand-made live number, changes the number after the render and
 * waits for the style to follow.
 */
import { render, waitFor } from '@testing-library/react'
import Animated, { useAnimatedStyle } from 'react-native-reanimated'
import { expect, it } from 'vitest'
import { createLiveNumber } from './liveNumber.web'

it('is followed by Reanimated as a shared value of its own', async () => {
  const position = createLiveNumber()
  const Header = () => {
    const style = useAnimatedStyle(() => ({ opacity: position.get() / 10 }))
    return <Animated.View testID="header" style={style} />
  }
  const { getByTestId } = render(<Header />)
  position.set(5)
  // The style is updated later, so the check repeats until 5 / 10 shows.
  await waitFor(() => expect(getByTestId('header').style.opacity).toBe('0.5'))
})
