import { useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import type { WithdrawalAddress } from '@veltra/api/operations/fundingRecords'
import type { BadgeProps } from '@veltra/design/badge'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { isFiatAssetSelector } from '@veltra/market-data/assets/selectors'
import { useGetFormattedValueAndCommonName } from '@veltra/market-data/formatting/useGetFormattedValueAndCommonName'
import { isFidorBannerVisibleSelector } from '@veltra/market-data/pairs/pairFacts'
import {
  getAddressName,
  getDisplayAccount,
  getDisplayAddress,
  getTag,
  isTagCalledMemo,
} from '../details/displayNames'
import { isFidor } from '../methodTexts'
import { withdrawalMethodByNameSelector } from '../withdrawals/selectors'

const EMPTY_TITLES = {
  bank: 'Funding.selectWithdrawalAccount',
  wallet: 'Funding.selectWithdrawalAddress',
}

const getDetails = ({ info }: WithdrawalAddress, isFiat: boolean) =>
  isFiat
    ? getDisplayAccount(String(info.account || info.iban || ''))
    : getDisplayAddress(String(info.address ?? ''))

/** Without the zeros at its end, which say nothing of a minimum. */
const countDecimals = (amount: string) => amount.replace(/0+$/, '').split('.')[1]?.length ?? 0

/** What a card says of a saved address, or of the asset for which none is chosen yet. */
export const useAddressInfo = (assetId: string, address?: WithdrawalAddress) => {
  const { t } = useTranslation()
  const isFiat = useParameterizedSelector(isFiatAssetSelector, { assetName: assetId })
  const method = useParameterizedSelector(withdrawalMethodByNameSelector, {
    assetName: address?.asset ?? '',
    method: address?.method ?? '',
  })
  const isFidorUser = useSelector(isFidorBannerVisibleSelector)
  const minimum = isFiat ? undefined : method?.min_amount
  const { getFormattedValueAndCommonName } = useGetFormattedValueAndCommonName({
    assetId,
    decimalPrecision: 'funding_decimals',
    numDecimals: minimum ? countDecimals(String(minimum)) : undefined,
  })

  const isWaiting = address?.needs_verification === true
  const network = isFiat ? undefined : method?.withdrawal_network_info?.network
  const badges: Pick<BadgeProps, 'text' | 'tone'>[] = [
    ...(isWaiting ? [{ text: t('Funding.waitingForEmailConfirmation'), tone: 'warning' } as const] : []),
    ...(network ? [{ text: network, tone: 'neutral' } as const] : []),
    ...(Number(minimum)
      ? [
          {
            text: t('Funding.minAmountInclFee', { amount: getFormattedValueAndCommonName(minimum) }),
            tone: 'neutral',
          } as const,
        ]
      : []),
  ]

  const tag = address && !isFiat ? getTag(address) : ''
  const tagKind = isTagCalledMemo(assetId, address?.info) ? 'memo' : 'tag'
  return {
    isFiat,
    method,
    isWaiting,
    isAtFidor: isFidorUser && isFidor(address?.method),
    title: address ? getAddressName(address) : t(EMPTY_TITLES[isFiat ? 'bank' : 'wallet']),
    details: address && getDetails(address, isFiat),
    /** Money without it is lost, so that nobody should take one for another. */
    tag: tag && t(`Funding.savedAddress.${tagKind}`, { text: tag }),
    badges,
  }
}
