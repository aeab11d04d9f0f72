/** A short reference to an order: the first group of its id that tells orders apart. */
export const maskRefId = (orderId?: string | null) => {
  const [first = '', second = ''] = (orderId ?? '').split('-')
  // Some ids begin with two characters that they all share.
  return /^\w\w$/.test(first) ? second : first
}
