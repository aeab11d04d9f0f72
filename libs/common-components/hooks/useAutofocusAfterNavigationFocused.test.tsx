import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native'
import { act, render, screen } from '@testing-library/react'
import { useRef } from 'react'
import { TextInput } from 'react-native'
import { expect, it, vi } from 'vitest'
import { createStackNavigator } from '@veltra/navigation/stack/createStackNavigator'
import { useAutofocusAfterNavigationFocused } from './useAutofocusAfterNavigationFocused'

const navigation = createNavigationContainerRef<{ Code: undefined; Help: undefined }>()

const Code = () => {
  const field = useRef<TextInput>(null)
  useAutofocusAfterNavigationFocused(field)
  return <TextInput ref={field} aria-label="Code" />
}
const Help = () => <TextInput aria-label="Search" />
const Form = () => (
  <>
    <Code />
    <Help />
  </>
)

const Stack = createStackNavigator()

it('focuses the field when its screen has opened, and again when the user comes back to it', async () => {
  render(
    <NavigationContainer ref={navigation}>
      <Stack.Navigator>
        <Stack.Screen name="Code" component={Code} />
        <Stack.Screen name="Help" component={Help} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const field = screen.getByLabelText('Code')
  expect(document.activeElement).not.toBe(field)
  await vi.waitFor(() => expect(document.activeElement).toBe(field))

  act(() => navigation.navigate('Help'))
  act(() => screen.getByLabelText('Search').focus())
  await act(() => new Promise(resolve => setTimeout(resolve, 600)))
  expect(document.activeElement).toBe(screen.getByLabelText('Search'))
  act(() => navigation.goBack())
  await vi.waitFor(() => expect(document.activeElement).toBe(field))
})

it('leaves who has chosen another field meanwhile where they are', async () => {
  render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Form" component={Form} />
      </Stack.Navigator>
    </NavigationContainer>,
  )
  const chosen = screen.getByLabelText('Search')
  act(() => chosen.focus())
  await act(() => new Promise(resolve => setTimeout(resolve, 600)))
  expect(document.activeElement).toBe(chosen)
})
