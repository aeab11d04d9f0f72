import { expect, it } from 'vitest'
import type { DepositStatus, WithdrawalStatus } from '@veltra/api/operations/fundingRecords'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { setFeatureFlags } from '@veltra/app-shared/appShared'
import { setDepositStatuses } from '@veltra/funding/deposits/actions'
import { setWithdrawalStatuses } from '@veltra/funding/withdrawals/actions'
import { stateAfter } from '@veltra/testing/startStore'
import { setTransferStatuses } from '../balances/actions'
import { setLedgerTypeFilter, storeLedgerEntries } from './actions'
import { lastActivitiesSelector } from './lastActivities'

const at = (clock: string) => Date.parse(`2026-05-01T${clock}:00Z`) / 1000

type Change<Status> = Partial<Status> & { at: string; amount: string }
const deposit = ({ at: clock, ...change }: Change<DepositStatus>) =>
  ({
    reference_id: clock,
    asset: 'EUR',
    status: 'Initial',
    created_time: at(clock),
    ...change,
  }) as DepositStatus
const withdrawal = ({ at: clock, ...change }: Change<WithdrawalStatus>) =>
  ({
    reference_id: clock,
    asset: 'EUR',
    status: 'Initial',
    request_time: at(clock),
    ...change,
  }) as WithdrawalStatus
const booked = ({ at: clock, ...change }: Change<LedgerRecord>) =>
  ({
    id: `L${clock}`,
    ref_id: `L${clock}`,
    asset: 'EUR',
    type: 'deposit',
    time: at(clock),
    ...change,
  }) as LedgerRecord

interface Scene {
  deposits?: DepositStatus[]
  withdrawals?: WithdrawalStatus[]
  ledger?: LedgerRecord[]
  type?: string
  assetId?: string
}

const list = ({ deposits = [], withdrawals = [], ledger = [], type = 'all', assetId }: Scene) => {
  const state = stateAfter(
    setFeatureFlags({ ENABLE_FUNDING_FIAT: true }),
    setLedgerTypeFilter(type),
    storeLedgerEntries({ entries: Object.fromEntries(ledger.map(record => [record.id, record])) }),
    setDepositStatuses(deposits),
    setWithdrawalStatuses(withdrawals),
    setTransferStatuses('futures', [{ reference_id: 'moved', status: 'Pending' }]),
  )
  return lastActivitiesSelector(state, { assetId }).map(({ id, status }) => `${id} ${status}`)
}

const PENDING = deposit({ at: '10:00', amount: '100', reference_id: 'R', status: 'Pending' })
const PENDING_BOOKED = booked({ at: '10:00', amount: '100', ref_id: 'R' })
const BEGUN = deposit({ at: '10:00', amount: '100' })
const BEGUN_OUT = withdrawal({ at: '12:00', amount: '50' })

it.each<[string, Scene, string[]]>([
  [
    'what is under way stands for its booking',
    { deposits: [PENDING], ledger: [PENDING_BOOKED] },
    ['R Confirming'],
  ],
  [
    'filters show bookings alone',
    { deposits: [PENDING], ledger: [PENDING_BOOKED], type: 'deposit' },
    ['L10:00 Confirming'],
  ],
  [
    'the second of two equal withdrawals shows while it waits for its mail',
    {
      withdrawals: [BEGUN_OUT],
      ledger: [
        booked({ at: '12:00', amount: '-50', type: 'withdrawal', ref_id: '12:00' }),
        booked({ at: '11:30', amount: '-50', type: 'withdrawal' }),
      ],
    },
    ['12:00 Initiated', 'L11:30 null'],
  ],
  [
    'what was begun goes once it is booked',
    { deposits: [BEGUN], ledger: [booked({ at: '08:30', amount: '100' })] },
    ['L08:30 null'],
  ],
  [
    'but not for a booking long before',
    { deposits: [BEGUN], ledger: [booked({ at: '07:30', amount: '100' })] },
    ['10:00 Initiated', 'L07:30 null'],
  ],
  [
    'nor for the same amount of another asset',
    { deposits: [BEGUN], ledger: [booked({ at: '10:30', amount: '100', asset: 'USD' })] },
    ['10:00 Initiated', 'L10:30 null'],
  ],
  [
    'what was begun goes once it goes on',
    { withdrawals: [BEGUN_OUT, withdrawal({ at: '12:20', amount: '50', status: 'Settled' })] },
    ['12:20 Confirming'],
  ],
  [
    'but only if that is soon',
    { withdrawals: [BEGUN_OUT, withdrawal({ at: '12:40', amount: '50', status: 'Settled' })] },
    ['12:40 Confirming', '12:00 Initiated'],
  ],
  [
    'money that comes back is a return',
    { withdrawals: [withdrawal({ at: '12:00', amount: '-5' })] },
    ['12:00 Return'],
  ],
  [
    "an asset's page leaves out the others",
    {
      assetId: 'DOT',
      deposits: [BEGUN, deposit({ at: '11:00', amount: '1', asset: 'DOT.S' })],
    },
    ['11:00 Initiated'],
  ],
  [
    'transfers tell how far they are',
    { ledger: [booked({ at: '09:00', amount: '-1', type: 'transfer', ref_id: 'moved' })] },
    ['L09:00 Sending'],
  ],
])('lists the last activities: %s', (_rule, scene, expected) => {
  expect(list(scene)).toEqual(expected)
})
