import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'

/** Some records leave out what their surroundings say. */
const agree = (one?: string, other?: string) => !one || !other || one === other

/** Money for the same address may still be for somebody else there. */
const NO_RECIPIENT = { tag: '', memo: '' }

/** Whether a saved address still leads where it did. Its name doesn't tell: the user can give it to another one. */
export const isSamePlace = (known: WithdrawalAddress, listed: WithdrawalAddress) =>
  agree(known.asset, listed.asset) &&
  agree(known.method, listed.method) &&
  Object.entries({ ...NO_RECIPIENT, ...known.info }).every(
    ([field, text]) => String(listed.info[field] ?? '') === String(text ?? ''),
  )
