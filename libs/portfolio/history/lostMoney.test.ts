import { expect, it } from 'vitest'
import { moneyLost } from '@veltra/api/lostMoney'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { createLostMoneyNotices } from './lostMoney.effects'

const LOST = { kind: 'withdrawal', asset: 'XBT', amount: '0.5' } as const

it('shows only the last word on money whose answer was lost', async () => {
  const { store } = setUpApp()
  const clock = createClock()
  const { send } = runEffect(createLostMoneyNotices(clock), store.getState())
  const passTitle = async (milliseconds: number) => {
    await clock.pass(milliseconds)
    return getCurrentDialog()?.title
  }
  send(moneyLost('1', LOST, { name: 'searching' }))
  expect(await passTitle(0)).toBeUndefined()
  expect(await passTitle(500)).toBe('We don’t know whether your withdrawal was sent')
  send(moneyLost('1', LOST, { name: 'missing', candidates: [] }))
  expect(await passTitle(0)).toBe('We can’t find your withdrawal')
  expect(getCurrentDialog()?.message).toMatch(/^0.5 BTC\n\nIt doesn’t show at the exchange so far/)
  // Very late lists show it all the same.
  const found = { id: 'id', amount: '0.4995', isSame: true }
  send(moneyLost('1', LOST, { name: 'found', found }))
  expect(await passTitle(0)).toBe('Your withdrawal has started')
  expect(getCurrentDialog()?.message).toMatch(/^0.4995 BTC/)
})
