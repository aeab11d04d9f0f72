import { act, fireEvent, renderHook, screen } from '@testing-library/react'
import { expect, it } from 'vitest'
import type { AccountProfile } from '@veltra/api/operations/accountRecords'
import { Routes } from '@veltra/navigation/Routes'
import { setAccountProfile } from '@veltra/user-account/actions'
import {
  setMarginElibilityDeclarationError,
  setMarginElibilityDeclarationSuccess,
  submitMarginEligibilityDeclaration,
} from '@veltra/user-account/marginEligibility/actions'
import { useSubmitMarginEligibilityDeclaration } from '@veltra/user-account/marginEligibility/useSubmitMarginEligibilityDeclaration'
import { renderScreen, setUpApp } from '../../../testing'
import { SubmitMarginEligibilityDeclarationPanel } from './screens/SubmitMarginEligibilityDeclarationPanel'

const open = async (country: string) => {
  const view = renderScreen(
    { screen: SubmitMarginEligibilityDeclarationPanel, name: Routes.SubmitMarginEligibilityDeclarationPanel },
    setAccountProfile({ country } as AccountProfile),
  )
  const field = await screen.findByRole('textbox')
  const type = (value: string) => fireEvent.change(field, { target: { value } })
  return { ...view, type }
}
const confirm = () => screen.getByRole('button', { name: 'Confirm' })

it.each([
  ['US', 'I AM AN ECP', true],
  ['US', 'i am an ecp', false],
  ['US', 'I AM AN ECP ', false],
  ['CA', 'I AM AN ECP', false],
  ['CA', 'I AM NOT A PERMITTED CLIENT', true],
  ['DE', 'I AM AN ECP', false],
])('in %s takes "%s" as a declaration: %s', async (country, sentence, isTaken) => {
  const { type, dispatched } = await open(country)
  type(sentence)
  fireEvent.click(confirm())
  expect(dispatched.filter(({ type: name }) => name === submitMarginEligibilityDeclaration.type)).toEqual(
    isTaken ? [submitMarginEligibilityDeclaration(sentence)] : [],
  )
})

it('keeps what was typed when the exchange refuses it', async () => {
  const { type, store } = await open('US')
  type('I AM AN ECP')
  act(() => void store.dispatch(setMarginElibilityDeclarationError({ message: 'down' } as never)))
  await screen.findByText(/couldn’t take your declaration/)
  expect(screen.getByRole<HTMLInputElement>('textbox').value).toBe('I AM AN ECP')
})

it('doesn’t take the end of an earlier declaration, sent from a form that was left, for its own', () => {
  const { wrapper } = setUpApp(setMarginElibilityDeclarationSuccess())
  const seen: boolean[] = []
  renderHook(() => seen.push(useSubmitMarginEligibilityDeclaration().success), { wrapper })
  expect(seen).not.toContain(true)
})
