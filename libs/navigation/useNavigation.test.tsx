/*
 * Runs real stack navigators to check when a screen may still move the app. The first test keeps a
 * screen's commands in a module-level array and calls them once that screen is covered or gone.
 * The others attach navigatorRef to the container, since navigate reads the root state from there,
 * and compare the names of the routes that are left.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render } from '@testing-library/react'
import { useEffect } from 'react'
import { afterEach, expect, it, vi } from 'vitest'
import { navigationService, navigatorRef } from './navigationService'
import { Routes } from './Routes'
import { createStackNavigator } from './stack/createStackNavigator'
import { useNavigation } from './useNavigation'

// Puts console.warn back, so that the second case of the first test counts its own warnings only.
afterEach(() => void vi.restoreAllMocks())

type Screens = Record<'First' | 'Second' | 'Third', undefined>

const useCommands = () => {
  const { push, replace, resetTo, goBack, closeFlow } = useNavigation()
  // The cast lets commands typed for the app's routes take the plain names of this test's stack.
  const open = [push, replace, resetTo] as unknown as ((name: string) => void)[]
  return [...open.map(command => () => command('Third')), goBack, closeFlow]
}
const commands: (() => void)[] = []
const Second = () => {
  const all = useCommands()
  // Without a dependency list this refills the array after every render. There is no cleanup, so
  // the commands can still be called when the screen has unmounted.
  useEffect(() => void commands.splice(0, commands.length, ...all))
  return null
}
const Empty = () => null

it.each(['lies below another', 'has gone'])('lets no screen lead on that %s', async state => {
  const complain = vi.spyOn(console, 'warn').mockReturnValue()
  const navigator = createNavigationContainerRef<Screens>()
  const Stack = createStackNavigator()
  render(
    <NavigationContainer ref={navigator}>
      <Stack.Navigator>
        <Stack.Screen name="First" component={Empty} />
        <Stack.Screen name="Second" component={Second} />
        <Stack.Screen name="Third" component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  act(() => navigator.navigate('Second'))
  // Going back removes Second; opening Third leaves it mounted underneath.
  act(() => (state === 'has gone' ? navigator.goBack() : navigator.navigate('Third')))
  const before = navigator.getRootState()
  act(() => commands.forEach(command => command()))
  // Identity is enough here: a command that got through would have put a new root state in place.
  expect(navigator.getRootState()).toBe(before)
  // One warning for each of the five commands shows that useCommand refused them, not that they
  // had nothing to do.
  expect(complain).toHaveBeenCalledTimes(commands.length)
})

it.each([
  ['closes a screen, and leads on from there', false, [Routes.Markets, Routes.Settings]],
  ['leads nobody on who is elsewhere by then', true, [Routes.Markets, Routes.Devices]],
])('%s', async (_rule, isElsewhere, expected) => {
  let lead = () => {}
  const Leading = () => {
    const { leadOn, navigate } = useNavigation()
    useEffect(() => {
      lead = () => leadOn(() => navigate(Routes.Settings))
    })
    return null
  }
  const Stack = createStackNavigator()
  render(
    <NavigationContainer ref={navigatorRef}>
      <Stack.Navigator>
        <Stack.Screen name={Routes.Markets} component={Empty} />
        <Stack.Screen name={Routes.ThemeSettings} component={Leading} />
        <Stack.Screen name={Routes.Settings} component={Empty} />
        <Stack.Screen name={Routes.Devices} component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  // From here time passes only where the test advances it, so Devices opens at the very moment of
  // the close, before the 1000 ms run.
  vi.useFakeTimers()
  act(() => navigationService.navigate(Routes.ThemeSettings))
  act(() => lead())
  // The stack goes from Markets, ThemeSettings to Markets alone, then to Markets, Devices. The
  // step to Settings must not follow then.
  if (isElsewhere) act(() => navigationService.navigate(Routes.Devices))
  await act(() => vi.advanceTimersByTimeAsync(1000))
  // Comes before the assertion, so that a failure there leaves no fake timers to the next test.
  vi.useRealTimers()
  expect(navigatorRef.getRootState()?.routes.map(({ name }) => name)).toEqual(expected)
})

it('leads from pages that a link has opened to the start, and never back to them', () => {
  const Stack = createStackNavigator()
  render(
    <NavigationContainer ref={navigatorRef}>
      <Stack.Navigator initialRouteName={Routes.Funding}>
        <Stack.Screen name={Routes.Root} component={Empty} />
        <Stack.Screen name={Routes.Funding} component={Empty} />
        <Stack.Screen name={Routes.Settings} component={Empty} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  for (const route of [Routes.Settings, Routes.Root] as const) act(() => navigationService.navigate(route))
  expect(navigatorRef.getRootState()?.routes.map(({ name }) => name)).toEqual([Routes.Root])
})
