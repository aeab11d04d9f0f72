import { useIsFocused } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { useEffect } from 'react'
import { useTranslation } from 'react-i18next'
import { getApiErrors } from '@veltra/api/errorCodes/getApiErrors'
import type { InternalApiOrder } from '@veltra/api/operations/orderRecords'
import { readOrder } from '@veltra/api/operations/orders'
import { queryClient } from '@veltra/api/queryClient'
import { queryOf } from '@veltra/api/queryOf'
import { ToastService } from '@veltra/common-components/toast'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { Routes } from '@veltra/navigation/Routes'
import { useLeaveScreen } from '@veltra/navigation/useLeaveScreen'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { transformInternalApiOrder } from '@veltra/orders/openOrders/fromInternalApi'
import { openOrderFromPropsSelector } from '@veltra/orders/openOrders/selectors'
import { useEffectEvent } from '@veltra/platform/useEffectEvent'

const POLL_MS = 1000

export const isStillOpen = (order?: Pick<InternalApiOrder, 'status'>) =>
  order?.status === 'open' || order?.status === 'pending'

/**
 * An order that a link names. The screen gives way to that of an open order while the order goes on, as after a part of it was
 * traded, and closes when there is no such order.
 */
export const useFilledOrder = (orderId: string) => {
  const { t } = useTranslation()
  const leave = useLeaveScreen()
  const { replace } = useNavigation()
  const isListed = useParameterizedSelector(openOrderFromPropsSelector, { orderId }) !== undefined
  const { data, error, isFetching, refetch } = useQuery(
    {
      ...queryOf(readOrder, { path: { orderId } }),
      retry: false,
      // The open orders lack one that has ended before its record tells of it.
      refetchInterval: ({ state }) => !isListed && isStillOpen(state.data?.result) && POLL_MS,
    },
    queryClient,
  )
  const isOpen = isStillOpen(data)
  const isMissing = getApiErrors(error)?.[0]?.type === 'Unknown order'

  const giveWay = useEffectEvent(() => {
    if (isOpen) return replace(Routes.OpenOrderDetailModal, { orderId })
    leave()
    // The link may be for another account.
    ToastService.show({ title: t('tradingActivity.orders.notFound'), tone: 'info' })
  })
  const isInFront = useIsFocused()
  // An answer to an earlier link may still say so of an order that has been filled since.
  const leadsOn = isOpen && isListed && !isFetching && isInFront
  useEffect(() => {
    if (leadsOn || isMissing) giveWay()
  }, [leadsOn, isMissing])

  const [order] = data && !isOpen ? transformInternalApiOrder([data]) : []
  return { order, hasFailed: !!error, searchAgain: () => void refetch() }
}
