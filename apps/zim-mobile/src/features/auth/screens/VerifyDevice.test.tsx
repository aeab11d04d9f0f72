import { act, fireEvent, screen } from '@testing-library/react'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { API_CONNECTION_ERROR } from '@veltra/api/errorCodes'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import {
  setDeviceApprovalLinkExpired,
  startCheckDeviceApproval,
  stopCheckDeviceApproval,
} from '@veltra/authentication/auth'
import { Routes } from '@veltra/navigation/Routes'
import { renderScreen } from '../../../testing'
import { resendApproval, setError, setResendingApproval } from '../state/devices'
import { VerifyDevice } from './VerifyDevice'

const MINUTE = 60_000

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

const open = () =>
  renderScreen({
    screen: VerifyDevice,
    name: Routes.VerifyDevice,
    params: { username: 'lena', isSignInApproval: true },
  })
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds))

it('speaks of a new device until every sign-in has to be confirmed', () => {
  const { store } = open()
  expect(screen.getByText('Approve new device')).toBeTruthy()
  act(() => void store.dispatch(setFeatureFlags({ euMandatoryDeviceApproval: true })))
  expect(screen.getByText('Confirm your sign-in')).toBeTruthy()
})

it('offers another link again only when none could be sent', async () => {
  const { store, dispatched } = open()
  expect(screen.queryByText('Resend link')).toBeNull()
  await pass(10_000)
  fireEvent.click(screen.getByText('Resend link'))
  expect(dispatched).toContainEqual(resendApproval('lena'))

  act(() => void store.dispatch(setError(API_CONNECTION_ERROR)))
  expect(screen.getByRole('alert').textContent).toBeTruthy()
  expect(screen.queryByText('Link resent')).toBeNull()

  fireEvent.click(screen.getByText('Resend link'))
  act(() => void store.dispatch(setResendingApproval(false)))
  expect(screen.getByText('Link resent')).toBeTruthy()
  expect(screen.queryByText('Resend link')).toBeNull()
})

it('asks for the approval until the link has expired', async () => {
  const { dispatched } = open()
  expect(dispatched).toEqual([startCheckDeviceApproval('lena')])
  await pass(20 * MINUTE + 1000)
  expect(dispatched.slice(1)).toEqual([setDeviceApprovalLinkExpired(true), stopCheckDeviceApproval()])
  expect(screen.getByText('Sign in again')).toBeTruthy()
  expect(screen.queryByText('Resend link')).toBeNull()
})
