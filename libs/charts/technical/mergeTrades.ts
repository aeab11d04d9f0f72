type Fill = { order_transaction_id: string; time: number | string }

/** One trade for each order: its last fill in the list, at the time of its newest. */
export const mergeTrades = <Trade extends Fill>(trades: readonly Trade[]) => {
  const byOrder = new Map<string, Trade & { time: string }>()
  for (const trade of trades) {
    const { time } = byOrder.get(trade.order_transaction_id) ?? { time: -Infinity }
    byOrder.set(trade.order_transaction_id, {
      ...trade,
      time: String(Math.max(Number(time), Number(trade.time))),
    })
  }
  return [...byOrder.values()]
}
