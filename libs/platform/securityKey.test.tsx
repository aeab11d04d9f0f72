import { act, cleanup, fireEvent, render, screen } from '@testing-library/react'
import type { PasskeyCreateRequest, PasskeyGetRequest } from 'react-native-passkey'
import { afterEach, beforeEach, expect, it, vi } from 'vitest'
import { DialogHost, type DialogTheme } from './DialogHost'
import { securityKey } from './securityKey.ts'

type Listener = (event?: unknown) => void

const phone = vi.hoisted(() => ({
  create: vi.fn<(request: PasskeyCreateRequest) => Promise<object>>(),
  get: vi.fn<(request: PasskeyGetRequest) => Promise<object>>(),
  listeners: {} as Record<string, Listener | null>,
}))
vi.mock('react-native-passkey', () => ({
  Passkey: { create: phone.create, createSecurityKey: phone.create, get: phone.get },
}))
vi.mock('react-native-nfc-manager', () => ({
  // A script, which tests import as the default of a module.
  default: {
    __esModule: true,
    default: {
      start: async () => undefined,
      registerTagEvent: async () => undefined,
      unregisterTagEvent: async () => undefined,
      setEventListener: (name: string, listener: Listener | null) => (phone.listeners[name] = listener),
    },
    NfcAdapter: {},
    NfcEvents: { DiscoverTag: 'tag', SessionClosed: 'closed' },
  },
}))

const OTP = 'cccccbhuinjdrtglnbtrkvuicdvbbjfubhhkvduelhri'
const SITE = { origin: 'https://www.veltra.example/' }
const TEXTS = { title: 'Touch your key', cancel: 'Cancel', hold: 'Hold it to your phone' }
const button = { background: '', text: '' }
const theme = { buttons: { primary: button, secondary: button, destructive: button } } as DialogTheme

beforeEach(() => {
  phone.listeners = {}
  render(<DialogHost theme={theme} ok="OK" />)
})
afterEach(cleanup)

it('names the site and the user, which phones need to know, and how a key of an iPhone is reached', async () => {
  phone.create.mockResolvedValue({ id: 'K', response: { attestationObject: 'A' } })
  const publicKey = { challenge: 'C', rp: {}, user: { id: 'U', displayName: 'Maya' }, extensions: null }
  const key = JSON.parse(await securityKey.register({ publicKey }, SITE))
  expect(phone.create).toHaveBeenCalledWith({
    challenge: 'C',
    rp: { id: 'www.veltra.example', name: 'www.veltra.example' },
    user: { id: 'U', name: 'Maya', displayName: 'Maya' },
  })
  expect(key).toEqual({
    id: 'K',
    response: { attestationObject: 'A', transports: ['internal', 'hybrid'] },
  })

  phone.create.mockResolvedValue({ response: { transports: ['usb'] } })
  const external = await securityKey.register({ publicKey }, { ...SITE, isExternal: true })
  expect(JSON.parse(external).response.transports).toEqual(['usb'])
})

it.each([
  ['UserCancelled', { code: 'CANCELLED', message: 'CANCELLED' }],
  ['TimedOut', { code: 'CANCELLED', message: 'CANCELLED' }],
  ['NoCredentials', { message: 'No key fits' }],
])('tells %s as an error', async (error, expected) => {
  phone.get.mockRejectedValue({ error, message: 'No key fits' })
  const failure = await securityKey.sign({ publicKey: { challenge: 'C' } }, SITE).catch(caught => caught)
  expect(failure).toBeInstanceOf(Error)
  expect(failure).toMatchObject(expected)
  expect(phone.get).toHaveBeenLastCalledWith({ challenge: 'C', rpId: 'www.veltra.example' })
})

it('takes the password that a plugged-in key types', async () => {
  const read = securityKey.readOtp(TEXTS)
  const field = await screen.findByLabelText('Touch your key', { selector: 'input' })
  // Something else doesn't end the waiting, nor become a part of the password.
  fireEvent.change(field, { target: { value: 'bell' } })
  fireEvent.keyDown(field, { key: 'Enter' })
  await act(() => new Promise(resolve => setTimeout(resolve)))
  expect(field).toHaveProperty('value', '')
  expect(document.activeElement).toBe(field)
  fireEvent.change(field, { target: { value: OTP.slice(0, 40) } })
  fireEvent.change(field, { target: { value: `C${OTP.slice(1)}` } })
  expect(await act(() => read)).toBe(OTP)
  expect(screen.queryByRole('dialog')).toBeNull()
})

it('takes the password that a key shows when it is held to the phone', async () => {
  const read = securityKey.readOtp(TEXTS)
  fireEvent.click(await screen.findByText(TEXTS.hold))
  await vi.waitFor(() => expect(phone.listeners.tag).toBeTruthy())
  const payload = [...new TextEncoder().encode(`\u0004my.yubico.com/yk/#${OTP}`)]
  phone.listeners.tag?.({ ndefMessage: [{ payload }] })
  expect(await read).toBe(OTP)
})

it('has no password once the user cancels', async () => {
  const typed = securityKey.readOtp(TEXTS, 'USB')
  fireEvent.click(await screen.findByText('Cancel'))
  expect(await typed).toBe('')

  const held = securityKey.readOtp(TEXTS, 'NFC')
  await vi.waitFor(() => expect(phone.listeners.closed).toBeTruthy())
  phone.listeners.closed?.()
  expect(await held).toBe('')
})
