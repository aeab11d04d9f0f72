import { useIsFocused } from '@react-navigation/native'
import { useEffect, useState } from 'react'
import { useDispatch, useSelector } from 'react-redux'
import { askToRepeat, isOnItsWay } from '@veltra/api/lostMoney'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import * as actions from '@veltra/earn/actions'
import type { StakingFlowType } from '@veltra/earn/routes'
import * as selectors from '@veltra/earn/selectors'
import { earnErrorForActionType, earnStrategyByIdSelector } from '@veltra/earn/strategies'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { loadingActionSelector } from '@veltra/framework/loading'
import type { Routes } from '@veltra/navigation/Routes'
import { useParams } from '@veltra/navigation/useParams'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'
import { useHandleConfirmation } from './useHandleConfirmation'
import { useHandleErrors } from './useHandleErrors'
import { useHandleSuccess } from './useHandleSuccess'

const MOVES = {
  staking: {
    kind: 'stake',
    send: actions.earnAllocateStrategy,
    poll: actions.earnPollAllocateStrategyStatus,
    setResult: actions.earnSetAllocateStrategyResult,
    setPending: actions.earnSetAllocateStrategyStatusPending,
    resultSelector: selectors.earnAllocateStrategyResultSelector,
    pendingSelector: selectors.earnAllocateStrategyStatusPendingSelector,
    doneEvent: 'Asset Staked',
  },
  unstaking: {
    kind: 'unstake',
    send: actions.earnDeallocateStrategy,
    poll: actions.earnPollDeallocateStrategyStatus,
    setResult: actions.earnSetDeallocateStrategyResult,
    setPending: actions.earnSetDeallocateStrategyStatusPending,
    resultSelector: selectors.earnDeallocateStrategyResultSelector,
    pendingSelector: selectors.earnDeallocateStrategyStatusPendingSelector,
    doneEvent: 'Asset Unstaked',
  },
} as const

/**
 * Moves the reviewed amount into its strategy, or out of it, when the user has swiped, and leads to the screen that tells
 * what became of it. An earlier request may still be on its way: its answer is none to this screen.
 */
export const useMove = (type: StakingFlowType) => {
  const { kind, send, poll, setResult, setPending, resultSelector, pendingSelector, doneEvent } = MOVES[type]
  const { strategyId, amount } = useParams<Routes.StakingConfirmation | Routes.UnstakingConfirmation>()
  const dispatch = useDispatch()
  const asset = useParameterizedSelector(earnStrategyByIdSelector, { strategyId })?.asset ?? ''
  const [isSubmitted, setIsSubmitted] = useState(false)
  const isSending = useParameterizedSelector(loadingActionSelector, send.type)
  const result = useSelector(resultSelector)
  const isAccepted = result === true && isSubmitted
  const hasFailed = !!useParameterizedSelector(earnErrorForActionType, send.type)
  const isPending = useSelector(pendingSelector) !== false
  const isDone = useIsFocused() && isAccepted && !isPending
  const showSuccess = useHandleSuccess(type)

  const awaited = { type, strategyId, isAwaited: isSubmitted }
  useHandleErrors(send.type, awaited)
  useHandleErrors(poll.type, awaited)
  useBlockScreenWhileLoading(isSubmitted)

  useEffect(() => {
    if (isAccepted) dispatch(poll(strategyId))
  }, [isAccepted, dispatch, poll, strategyId])

  const finish = useEffectEvent(() => {
    showSuccess()
    trackEvent(doneEvent, { strategyId, amount })
  })
  useEffect(() => {
    if (isDone) finish()
  }, [isDone])

  const release = useEffectEvent(() => {
    // What is refused without a reason is told all the same.
    if (result === false && isSubmitted) dispatch(actions.earnSetError(send.type, 'Refused'))
    // A failure is told once the user sees the screen.
    else if (!isAccepted && !hasFailed) setIsSubmitted(false)
  })
  useEffect(() => {
    if (isSending) return release
  }, [isSending])

  useEffect(
    () => () => {
      dispatch(setResult())
      dispatch(setPending())
      dispatch(actions.earnSetError(send.type, null))
      dispatch(actions.earnSetError(poll.type, null))
    },
    [dispatch, setResult, setPending, send, poll],
  )

  return {
    swipeRef: useHandleConfirmation(isSubmitted),
    isConfirmLoading: isSubmitted,
    onConfirm: async () => {
      if (isSending) return
      setIsSubmitted(true)
      if (isOnItsWay(kind, asset) && !(await askToRepeat(kind, asset))) return setIsSubmitted(false)
      dispatch(send(strategyId, { amount }))
    },
  }
}
