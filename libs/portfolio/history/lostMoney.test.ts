import { expect, it } from 'vitest'
import { moneyLost, moneySearchEnded } from '@veltra/api/lostMoney'
import { getCurrentDialog } from '@veltra/platform/dialogs'
import { setUpApp } from '@veltra/testing/renderScreen'
import { createClock, runEffect } from '@veltra/testing/runEffect'
import { createLostMoneyNotices } from './lostMoney.effects'

const LOST = { kind: 'withdrawal', asset: 'XBT' } as const

it('shows only the last word on money whose answer was lost', async () => {
  const { store } = setUpApp()
  const clock = createClock()
  const { send } = runEffect(createLostMoneyNotices(clock), store.getState())
  const passTitle = async (milliseconds: number) => {
    await clock.pass(milliseconds)
    return getCurrentDialog()?.title
  }
  send(moneyLost(1, LOST))
  expect(await passTitle(0)).toBeUndefined()
  expect(await passTitle(500)).toBe('We don’t know whether your withdrawal was sent')
  send(moneySearchEnded(1, LOST, { name: 'missing', candidates: [] }))
  expect(await passTitle(0)).toBe('We couldn’t find out whether your withdrawal was sent')
  // Very late lists show it all the same.
  send(moneySearchEnded(1, LOST, { name: 'found', found: 'id' }))
  expect(await passTitle(0)).toBe('Your withdrawal has started')
})
