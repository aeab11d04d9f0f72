import { useRef, useState } from 'react'
import { useStore } from 'react-redux'
import type { MoneyEnd } from '@veltra/api/createMoneyEpic'
import { trackEvent } from '@veltra/app-shared/tracking/trackEvent'
import { useBlockScreenWhileLoading } from '@veltra/common-components/hooks/useBlockScreenWhileLoading'
import { useUnmount } from '@veltra/common-components/hooks/useUnmount'
import type { RootState } from '@veltra/framework/state'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { TradingActionContext } from '@veltra/order-form/TradingActionContext'
import { useOrdersHistory } from '@veltra/orders/closedOrders/useOrdersHistory'
import {
  createOrder,
  setSuitabilityLimitConfirmationStatus,
  type PlacedOrder,
  type ReduceOnlyReason,
} from '@veltra/order-form/draft/actions'
import { editOrder } from '@veltra/orders/edit/actions'
import { showEditEnd } from '@veltra/orders/edit/notices'
import { editOrderSummarySelector } from '@veltra/orders/form/editSummary'
import { readNewOutcome, readSpotOutcome } from '@veltra/orders/form/outcome'
import { readNewRecord } from '@veltra/orders/form/records'
import { reviewedOrderSelector } from '@veltra/orders/form/reviewedOrder'
import type { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useParams } from '@veltra/navigation/useParams'
import { useRefusal } from '../../hooks/useRefusal'
import { useTradingCode } from '../../hooks/useTradingCode'
import { showOrderEnd } from '../../orderToasts'
import { getAcceptedAs, isUnfilled, type AcceptedAs } from '@veltra/order-form/outcome'
import { useLaterOutcome } from '@veltra/order-form/useLaterOutcome'
import type { EditReview } from '../routes'
import { useCurrentFigures } from './useCurrentFigures'
import { useSendEdit } from './useSendEdit'
import { useSendOrder } from './useSendOrder'

export type ConfirmationStatus =
  | { readonly name: 'review' | 'verifying-2fa' | 'sending' | 'edited' | AcceptedAs }
  /** The user may only reduce a position. */
  | { readonly name: 'rejected'; readonly reason: ReduceOnlyReason }

const REVIEW: ConfirmationStatus = { name: 'review' }
const UNFILLED: ConfirmationStatus = { name: 'unfilled' }

const BEFORE_SENDING: readonly ConfirmationStatus['name'][] = ['review', 'verifying-2fa', 'rejected']

const readReview = (state: RootState, edit: EditReview | undefined) =>
  edit
    ? { edited: editOrderSummarySelector(state, edit.editOrderParams) }
    : { order: reviewedOrderSelector(state) }

/**
 * Leads a new order, or the edit of an open one, from its review to its end. A second swipe or code does nothing while the
 * request is under way.
 */
export const useConfirmation = () => {
  const { dispatch, getState } = useStore<RootState>()
  const { goBack } = useNavigation()
  const leave = useLeaveScreen()
  const leaveWithOrder = useLeaveScreen(2)
  const review = useParams<Routes.OrderConfirmation | Routes.OrderConfirmationModal>()
  const edit = review.tradingActionContext === TradingActionContext.EDIT ? review : undefined
  const refusal = 'ecpErrorType' in review ? review.ecpErrorType : undefined

  /** What the user sees is what is sent, whatever becomes of the form, the market or the open order meanwhile. */
  const [{ order, edited }] = useState(() => readReview(getState(), edit))
  const [status, setStatus] = useState<ConfirmationStatus>(
    refusal ? { name: 'rejected', reason: refusal } : REVIEW,
  )
  const [placed, setPlaced] = useState<PlacedOrder>()
  const outcome = useLaterOutcome(placed?.outcome, (orderId, patience) =>
    order
      ? readNewOutcome(orderId, readNewRecord, order.request, patience)
      : readSpotOutcome(orderId, readNewRecord, 'taken', patience),
  )
  const isSent = !BEFORE_SENDING.includes(status.name)
  const figures = useCurrentFigures(order?.summary ?? edited, isSent, outcome)
  const isSubmitting = useRef(false)
  const { refetch: refetchHistory } = useOrdersHistory({ enabled: false, notifyOnChangeProps: [] })

  const track = (event: string, properties = {}) =>
    trackEvent(`${edit ? 'Edit' : 'Create'} Order ${event}`, { ...properties, product: 'spotMargin' })
  const setSuitability = (answer: null) => dispatch(setSuitabilityLimitConfirmationStatus(answer))
  const end = (next: ConfirmationStatus) => {
    isSubmitting.current = false
    setStatus(next)
  }

  const show = (outcome: MoneyEnd<PlacedOrder>) => {
    if (edited) showEditEnd(outcome, edited, getState())
    else if (order) showOrderEnd(outcome, order, getState())
  }
  const about = edit ? editOrder.type : createOrder.type
  const handleRefusal = useRefusal({
    about,
    tell: error => show({ name: 'refused', error }),
    onRetry: () => {
      isSubmitting.current = false
      confirm()
    },
    // With another code, what was reviewed may still go out. The session may have ended, which leads elsewhere by itself.
    onOver: reason => (reason === 'code' ? end(REVIEW) : leave()),
    onReduceOnly: reason => end({ name: 'rejected', reason }),
    isModal: edit && true,
  })
  const tellElsewhere = (outcome: MoneyEnd<PlacedOrder>) =>
    outcome.name === 'refused' ? void handleRefusal(outcome.error) : show(outcome)
  const sendOrder = useSendOrder(order, tellElsewhere)
  const sendEdit = useSendEdit(edit?.editOrderParams, edited, tellElsewhere)

  const accept = (result: PlacedOrder) => {
    void refetchHistory()
    setPlaced(result)
    const acceptedAs = getAcceptedAs(result)
    end({ name: edit && acceptedAs === 'created' ? 'edited' : acceptedAs })
    setSuitability(null)
  }
  const submit = async (code?: string) => {
    if (isSubmitting.current) return
    isSubmitting.current = true
    setStatus({ name: 'sending' })
    track('Pre Confirmation Swiped', edit?.editOrderParams)
    const outcome = await (edit ? sendEdit(code) : sendOrder(code))
    if (outcome.name === 'accepted') return accept(outcome.result)
    if (outcome.name === 'busy') return end(REVIEW)
    if (outcome.name === 'refused') return handleRefusal(outcome.error)
    show(outcome)
    // Another order may have taken the place of the edited one, which the search for it tells.
    if (edit) leaveWithOrder()
    else leave()
  }

  const confirm = useTradingCode({
    about,
    onAsk: () => {
      setStatus({ name: 'verifying-2fa' })
      track('Pre Confirmation 2FA Prompt')
    },
    onReady: code => void submit(code),
    onCancel: () => end(REVIEW),
  })

  useBlockScreenWhileLoading(status.name === 'sending')
  useUnmount(() => setSuitability(null))

  return {
    ...figures,
    /** What the exchange has made of the order. */
    outcome,
    status: outcome && isUnfilled(outcome) ? UNFILLED : status,
    isInsideModal: !!edit,
    confirm: () => {
      if (isSubmitting.current) return
      setSuitability(null)
      confirm()
    },
    dismiss: () => {
      track('Confirmation Close')
      goBack()
    },
    finish: () => {
      track('Success Done Press')
      goBack()
    },
  }
}
