import { Deposit } from '@veltra/design/icons/Deposit'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Nft } from '@veltra/design/icons/Nft'
import { Stake } from '@veltra/design/icons/Stake'
import { Transfer } from '@veltra/design/icons/Transfer'
import { Unstake } from '@veltra/design/icons/Unstake'
import { Withdraw } from '@veltra/design/icons/Withdraw'
import { ListItem } from '@veltra/design/list-item'
import { underlyingAsset } from '@veltra/api/assetNames'
import type { LedgerEntry } from '@veltra/portfolio/ledger/entries'
import { getLedgerTypeLabel } from '../ledgerTypes'

const ICONS: Readonly<Partial<Record<string, IconComponent>>> = {
  staking: Stake,
  unstaking: Unstake,
  deposit: Deposit,
  withdrawal: Withdraw,
  transfer: Transfer,
  nfttrade: Nft,
}

/** What has happened, or the asset with which it did. */
export const PortfolioHistorySpotIcon = ({
  assetId,
  type,
  subtype,
}: Pick<LedgerEntry, 'assetId' | 'type' | 'subtype'>) => {
  const icon = ICONS[getLedgerTypeLabel({ type, subtype })]
  return icon ? <ListItem.CircleIcon icon={icon} /> : <ListItem.AssetIcon asset={underlyingAsset(assetId)} />
}
