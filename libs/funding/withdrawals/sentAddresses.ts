import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { createSentSettings } from '@veltra/api/sentSettings'
import { isSamePlace } from '../addresses/isSamePlace'

type Addresses = readonly WithdrawalAddress[]

interface Change {
  readonly before: WithdrawalAddress
  /** Absent where it was removed. */
  readonly after?: WithdrawalAddress
}

/** Addresses that the user has changed or removed, while the exchange's lists may still show how they were before. */
export const createSentAddresses = (now?: () => number) => {
  /** By the last name that a list may still show. Names and account numbers are kept nowhere on the device. */
  const sent = createSentSettings<Readonly<Record<string, Change | undefined>>>(now)
  return {
    keep: ({ before, after }: Change) => {
      const standing = Object.entries(sent.beginRead()({}))
      const earlier = standing.filter(([, change]) => change?.after?.id === before.id)
      sent.keep({
        ...Object.fromEntries(earlier.map(([name, change]) => [name, change && { ...change, after }])),
        [before.id]: { before, after },
        // What has this name now is right as it is listed.
        ...(after && after.id !== before.id && { [after.id]: undefined }),
      })
    },
    /** Call it as a read begins. What it gives corrects the list. */
    beginRead: () => {
      const correct = sent.beginRead()
      return (listed: Addresses): Addresses => {
        const changes = correct({})
        return listed.flatMap(address => {
          const change = changes[address.id]
          // The name may have been given to another one since.
          return change && isSamePlace(change.before, address) ? (change.after ?? []) : address
        })
      }
    },
  }
}

export type SentAddresses = ReturnType<typeof createSentAddresses>
