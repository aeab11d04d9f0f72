import i18next from 'i18next'
import { beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { setApiError } from '@veltra/api/apiSlice/actions/error'
import type { Asset } from '@veltra/api/operations/marketRecords'
import { VwebRequestError } from '@veltra/api/runtime/VwebRequestError'
import en from '@veltra/api/texts/en.json'
import { OpenSupportService } from '@veltra/support/helpCentre/OpenSupportService'
import { ToastService } from '@veltra/common-components/toast'
import type { Action } from '@veltra/framework/createAction'
import { moduleManager } from '@veltra/framework/moduleManager'
import type { RootState } from '@veltra/framework/state'
import { setAssets } from '@veltra/market-data/assets/actions'
import { assetsReducer } from '@veltra/market-data/assets/reducer'
import {
  errorAlertRef,
  handlePrivateRequestError,
  showApiErrorAlertMessage,
} from '@veltra/market-data/errorAlerts/errorAlerts'
import { showRefusal } from '@veltra/orders/refusalNotice'
import * as dialogs from '@veltra/platform/dialogs'
import * as links from '@veltra/platform/links'
import { BehaviorSubject, Subject } from 'rxjs'
import { errorEffects } from './errorEffects'

const asset = (code: string) => ({ asset: code, name: code, asset_class: 'currency' }) as Asset
const assets = assetsReducer(undefined, setAssets([asset('XBT'), asset('USD')], 'currency'))
const state = { assets, auth: {} } as RootState

const showDialog = vi.spyOn(dialogs, 'showDialog').mockResolvedValue(undefined)
const showToast = vi.spyOn(ToastService, 'show').mockReturnValue()
const openLink = vi.spyOn(links, 'openLink').mockResolvedValue(undefined)

const actions$ = new Subject<Action>()
const press = (index: number) => showDialog.mock.lastCall?.[0].buttons?.[index]?.onPress?.()

beforeAll(async () => {
  moduleManager.configureModule('app', { openSupport: new OpenSupportService() })
  await i18next.init({
    lng: 'en',
    resources: { en: { translation: en } },
    interpolation: { escapeValue: false },
  })
  for (const effect of errorEffects) effect(actions$, new BehaviorSubject(state)).subscribe()
})
beforeEach(() => {
  vi.clearAllMocks()
  errorAlertRef.isShowingAlert = false
})

it('shows one alert until it is closed', () => {
  handlePrivateRequestError(new Error('Order:Unknown order'), state)
  handlePrivateRequestError(new Error('Service:Unavailable'), state)
  expect(showDialog.mock.calls.map(([{ title }]) => title)).toEqual(['Order no longer open'])
  press(0)
  handlePrivateRequestError(new Error('Service:Unavailable'), state)
  expect(showDialog).toHaveBeenCalledTimes(2)
})

it.each([
  ['Account:Invalid permissions:XBTUSD trading restricted for US.', /Trading BTC\/USD is restricted/],
  ['Account:Invalid permissions:XMR trading restricted for DE.', /Trading XMR is restricted/],
  ['Order:Rate limit exceeded', /^That was a lot at once/],
  ['General:Temporary lockout', /^Your account is locked for a while/],
  ['Order:Scheduled orders limit exceeded', /^The exchange didn’t .+ \(Scheduled Orders Limit Exceeded\)$/],
])('explains %s', (message, text) => {
  showApiErrorAlertMessage(message, state)
  expect(showDialog.mock.lastCall?.[0].message).toMatch(text)
})

it.each(['Network request failed', 'API:Invalid nonce', 'General:No session', 'Risk:Session blocked'])(
  'says nothing of "%s"',
  message => {
    handlePrivateRequestError(new Error(message), state)
    expect(showDialog).not.toHaveBeenCalled()
    expect(errorAlertRef.isShowingAlert).toBe(false)
  },
)

it('leads from a margin error to its article', async () => {
  showApiErrorAlertMessage('Order:Insufficient margin', state)
  press(1)
  expect(errorAlertRef.isShowingAlert).toBe(false)
  await vi.waitFor(() => expect(openLink).toHaveBeenCalledOnce())
  expect(openLink.mock.lastCall?.[0]).toContain('/hc/articles/insufficient-margin?')
})

it('shows a failed order as a toast that opens its page, also while an alert is open', async () => {
  errorAlertRef.isShowingAlert = true
  actions$.next(setApiError('order-form', new Error('Order:Insufficient funds'), { useToast: true }))
  await vi.waitFor(() => expect(showToast).toHaveBeenCalledOnce())
  const toast = showToast.mock.lastCall?.[0]
  expect(toast).toMatchObject({ title: 'Not enough funds', tone: 'negative' })
  toast?.onPress?.()
  await vi.waitFor(() => expect(openLink).toHaveBeenCalledOnce())
  expect(openLink.mock.lastCall?.[0]).toContain('/u/funding/deposit')
})

const refusedBy = (status: number, ...vwebErrors: { errorClass: string; type: string }[]) =>
  new VwebRequestError('', { response: new Response('', { status }), ...(vwebErrors[0] && { vwebErrors }) })

it.each([
  [
    'a refusal without a text',
    refusedBy(400, { errorClass: 'Quantity', type: 'Too large' }),
    'Not carried out',
  ],
  ['a refusal without a reason', refusedBy(403), 'Not carried out'],
  ['a refusal of too many requests', refusedBy(429), 'Too many requests'],
  ['a fault of the exchange', refusedBy(500), 'No answer from the exchange'],
  ['a lost connection', new Error('Network request failed'), 'No answer from the exchange'],
  [
    'a refusal that nobody can be asked about any more',
    refusedBy(400, { errorClass: 'BM', type: 'limit exceeded' }),
    'Not carried out',
  ],
  ['too many requests', new Error('Rate limit exceeded'), 'Too many requests'],
  ['a refused token', new Error('General:Invalid CSRF'), 'Nothing has changed'],
])('does not leave the fate of an order open after %s', (_name, error, title) => {
  showRefusal(error, state)
  expect(showToast.mock.lastCall?.[0]).toMatchObject({ title })
})

it('says nothing of an ended session', () => {
  showRefusal(new Error('General:No session'), state)
  expect(showToast).not.toHaveBeenCalled()
})

it('takes back why something was refused once it is tried again', () => {
  const takeBack = vi.spyOn(ToastService, 'takeBack')
  showRefusal(refusedBy(400, { errorClass: 'Order', type: 'Insufficient funds' }), state, 'ORDER')
  expect(showToast.mock.lastCall?.[0].about).toBe('ORDER')
  actions$.next({ type: 'ORDER' })
  expect(takeBack).toHaveBeenCalledWith('ORDER')
})

it('does nothing when the error of a context is cleared', async () => {
  actions$.next(setApiError('order-form'))
  actions$.next(setApiError('order-form', new Error('Order:Unknown order')))
  await vi.waitFor(() => expect(showDialog).toHaveBeenCalledOnce())
})
