import { createContext, use, useMemo, useState, type ReactNode } from 'react'
import type { OrderChange } from '@veltra/api/operations/orderRecords'
import { ORDER_ID_INVALID } from '@veltra/orders/order'

export type EditOrderParams = Omit<OrderChange, 'txid'>

interface EditOrderContextValue {
  /** Another one once a spot order was edited: the exchange puts a new order in its place. */
  readonly orderId: string
  readonly setOrderId: (orderId: string) => void
  readonly showEditOrderForm: boolean
  readonly setShowEditOrderForm: (isShown: boolean) => void
  /** The edit that the panel hands over to be sent. */
  readonly editOrderParams: EditOrderParams | null
  readonly setEditOrderParams: (params: EditOrderParams | null) => void
}

const ignore = () => undefined

export const EditOrderContext = createContext<EditOrderContextValue>({
  orderId: ORDER_ID_INVALID,
  setOrderId: ignore,
  showEditOrderForm: false,
  setShowEditOrderForm: ignore,
  editOrderParams: null,
  setEditOrderParams: ignore,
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
  const [orderId, setOrderId] = useState(initialOrderId)
  const [showEditOrderForm, setShowEditOrderForm] = useState(initialShowEditOrderForm)
  const [editOrderParams, setEditOrderParams] = useState<EditOrderParams | null>(null)
  const value = useMemo(
    () => ({
      orderId,
      setOrderId,
      showEditOrderForm,
      setShowEditOrderForm,
      editOrderParams,
      setEditOrderParams,
    }),
    [orderId, showEditOrderForm, editOrderParams],
  )
  return <EditOrderContext value={value}>{children}</EditOrderContext>
}

export const useEditOrder = () => use(EditOrderContext)
