/*
 * Opens screens in a real navigation container and notes what useTransitionEnd tells them, in a
 * list that both tests share and empty. The first test looks at a screen that gets covered, the
 * second at a component that mounts after its screen has arrived.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, fireEvent, render, screen } from '@testing-library/react'
import { useState } from 'react'
import { expect, it, vi } from 'vitest'
import { useTransitionEnd } from '@veltra/platform/screenTransition'
import { createStackNavigator } from './createStackNavigator'

const navigation = createNavigationContainerRef<{ Market: undefined; Panel: undefined; Other: undefined }>()
const heard: string[] = []

const Market = () => {
  useTransitionEnd(isClosing => heard.push(isClosing ? 'covered' : 'in sight'))
  return null
}
const Empty = () => null
const Stack = createStackNavigator()

// A panel leaves the market in sight, so the market hears nothing. An opaque card covers it, and
// it hears that it is closing although it stays on the stack.
it.each([
  ['Panel', 'containedTransparentModal', []],
  ['Other', 'card', ['covered']],
] as const)(
  'tells a screen below a %s (%s) whether it is still in sight',
  async (above, presentation, told) => {
    render(
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name="Market" component={Market} />
          <Stack.Screen name={above} component={Empty} options={{ presentation }} />
        </Stack.Navigator>
      </NavigationContainer>,
    )
    // The first arrival is told only after waiting for stillness, hence the wait; it is cleared
    // before the step that counts.
    await vi.waitFor(() => expect(heard).toEqual(['in sight']))
    heard.length = 0
    act(() => navigation.navigate(above))
    // Without an animation the change ends within act, so nothing has to be awaited. The splice
    // also leaves the list empty for the next case.
    expect(heard.splice(0)).toEqual(told)
  },
)

it('tells a screen that loads only after it has arrived', async () => {
  const arrive = vi.fn()
  const Late = () => {
    useTransitionEnd(arrive)
    return null
  }
  const Lazy = () => {
    const [isLoaded, setLoaded] = useState(false)
    useTransitionEnd(() => heard.push('in sight'))
    return isLoaded ? <Late /> : <button onClick={() => setLoaded(true)}>Load</button>
  }
  heard.length = 0
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Lazy" component={Lazy} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  await vi.waitFor(() => expect(heard).toEqual(['in sight']))
  fireEvent.click(screen.getByText('Load'))
  // Late has missed the end of the transition, yet must hear of it exactly once and right after
  // the click.
  expect(arrive.mock.calls).toEqual([[false]])
})
