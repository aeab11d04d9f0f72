import { expect, it } from 'vitest'
import { earnSetAllocateStrategyResult } from '@veltra/earn/actions'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { createClock, runEffect } from '../../../testing'
import { createStakingHistory } from './history.effects'

it.each([
  ['that is open', true, [fetchLedgerEntries.type]],
  ['only when one is open', false, []],
])('loads a history %s once it can show a stake', async (_, isAskedFor, expected) => {
  const clock = createClock()
  const ledger = { entries: {}, hasEntries: null, isAskedFor }
  const { send, answers } = runEffect(createStakingHistory(clock), { ledger })
  send(earnSetAllocateStrategyResult())
  send(earnSetAllocateStrategyResult(true))
  await clock.pass(4999)
  expect(answers).toEqual([])
  await clock.pass(1)
  expect(answers.map(({ type }) => type)).toEqual(expected)
})
