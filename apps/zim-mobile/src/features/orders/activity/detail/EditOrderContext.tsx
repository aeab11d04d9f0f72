import { createContext, use, useMemo, useState, type ReactNode } from 'react'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { currentOrderIdSelector } from '@veltra/orders/edit/selectors'
import { useSafeGuardOrder } from '@veltra/orders/hooks/useSafeGuardOrder'
import { ORDER_ID_INVALID, type OpenOrder } from '@veltra/orders/order'

interface EditOrderContextValue {
  /** Another one once a spot order was edited: the exchange puts a new order in its place. */
  readonly orderId: string
  /** As it was last seen once it is gone, also for what is opened only then. */
  readonly order?: OpenOrder | null
  readonly showEditOrderForm: boolean
  readonly setShowEditOrderForm: (isShown: boolean) => void
}

export const EditOrderContext = createContext<EditOrderContextValue>({
  orderId: ORDER_ID_INVALID,
  showEditOrderForm: false,
  setShowEditOrderForm: () => undefined,
})

interface EditOrderProviderProps {
  initialOrderId: string
  initialShowEditOrderForm: boolean
  children: ReactNode
}

/** The open order that a screen shows, and its edit. */
export const EditOrderProvider = ({
  initialOrderId,
  initialShowEditOrderForm,
  children,
}: EditOrderProviderProps) => {
  const orderId = useParameterizedSelector(currentOrderIdSelector, { orderId: initialOrderId })
  const order = useSafeGuardOrder(orderId)
  const [showEditOrderForm, setShowEditOrderForm] = useState(initialShowEditOrderForm)
  const value = useMemo(
    () => ({ orderId, order, showEditOrderForm, setShowEditOrderForm }),
    [orderId, order, showEditOrderForm],
  )
  return <EditOrderContext value={value}>{children}</EditOrderContext>
}

export const useEditOrder = () => use(EditOrderContext)
