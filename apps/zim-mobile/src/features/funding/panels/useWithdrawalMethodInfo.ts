import { useTranslation } from 'react-i18next'
import type { WithdrawalMethod } from '@veltra/api/operations/fundingRecords'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { AssetFormatter } from '@veltra/market-data/formatting/selectors'

const TIMES = [
  ['SWIFT', 'Funding.fiat.withdrawal.processingTime.swift'],
  ['SEPA', 'Funding.fiat.withdrawal.processingTime.sepa'],
] as const

/** What people choose a way to their bank by: its time, where that is known, its fee and the least that it takes. */
export const useWithdrawalMethodInfo = (method: WithdrawalMethod, asset: string) => {
  const { t } = useTranslation()
  const { formatToParts } = useParameterizedSelector(AssetFormatter, { assetId: asset })
  const write = (amount?: string | number) => formatToParts(Number(amount ?? 0)).formattedValue

  const [, time] = TIMES.find(([rail]) => method.name.includes(rail)) ?? []
  return {
    infoList: [
      time && t(time),
      t('Funding.newAddress.methodFee', { asset, fee: write(method.fee) }),
      t('Funding.newAddress.methodMin', { asset, min: write(method.min_amount) }),
    ],
  }
}
