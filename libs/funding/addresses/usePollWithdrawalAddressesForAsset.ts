import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import { EMPTY_ARRAY } from '@veltra/app-shared/utils/emptyValues'
import { toCome } from '@veltra/framework/toCome'

/** "displayable" leaves out invoices, which can be paid once. */
export type AddressKind = 'all' | 'displayable'

/** The saved addresses of an asset, kept up to date while the screen shows and `isPolling` is true. */
export const usePollWithdrawalAddressesForAsset: (
  assetId: string,
  isPolling: boolean,
  kind?: AddressKind,
) => { addresses: readonly WithdrawalAddress[] } = toCome('Addresses that are kept up to date', () => ({
  addresses: EMPTY_ARRAY,
}))
