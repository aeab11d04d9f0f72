import { useEffect, useRef, useState } from 'react'
import { useDispatch, useSelector, useStore } from 'react-redux'
import type { LedgerRecord } from '@veltra/api/operations/tradingRecords'
import { getLoading } from '@veltra/framework/loading'
import type { RootState } from '@veltra/framework/state'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { fetchLedgerEntries } from '@veltra/portfolio/ledger/actions'
import { singleLedgerEntryByRefIdSelector } from '@veltra/portfolio/ledger/selectors'
import { isLedgerLoadingSelector } from './useLedgerOf'

/**
 * Asks for the newest entries, and tells once whether the one with this reference is among them. Where they could not be
 * loaded, nobody knows.
 */
export const useLedgerEntrySearch = (refId: string, onEnd: (record: LedgerRecord | null) => void) => {
  const dispatch = useDispatch()
  const { getState } = useStore<RootState>()
  const isLoading = useSelector(isLedgerLoadingSelector)
  const [hasFailed, setHasFailed] = useState(false)
  /** A load that was running before says nothing, and nor does the time before the own load begins. */
  const step = useRef<'waiting' | 'asked' | 'loading' | 'done'>('waiting')

  const proceed = useEffectEvent(() => {
    if (step.current === 'waiting' && !isLoading) {
      step.current = 'asked'
      dispatch(fetchLedgerEntries({ isPullToRefresh: false }))
    } else if (step.current === 'asked' && isLoading) {
      step.current = 'loading'
    } else if (step.current === 'loading' && !isLoading) {
      step.current = 'done'
      if (getLoading(getState(), fetchLedgerEntries).hasFailed) setHasFailed(true)
      else onEnd(singleLedgerEntryByRefIdSelector(getState(), { refId }))
    }
  })
  useEffect(() => proceed(), [isLoading, hasFailed])

  return {
    hasFailed,
    searchAgain: () => {
      step.current = 'waiting'
      setHasFailed(false)
    },
  }
}
