import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { useDecimalSeparator } from '@veltra/app-shared/formatting/localeInput'
import { recordError } from '@veltra/app-shared/recordError'
import type { NumberValue } from '@veltra/framework/NumberValue'
import { Routes } from '@veltra/navigation/Routes'
import { useNavigation } from '@veltra/navigation/useNavigation'
import { openSupportService } from '@veltra/support/openSupportService'
import { FundingMode } from '../fundingMode'
import { FundingFlowKey } from '../methods/kinds'
import { getNetworkInfo } from '../methods/methodRecord'
import { useSDKMethodOfScreen } from '../sdk/useSDKMethodOfScreen'

// Of the help centre.
const DEPOSIT_MINIMUM_ARTICLE_ID = '360000292886'
const PROCESSING_TIME_ARTICLE_ID = '203325283'
const LUNA_FEE_ARTICLE_ID = '6548163943956'

/** Their networks tax each transfer. */
const TAXED = ['LUNA', 'UST']

const openArticle = (id: string) => () => void openSupportService.openArticle(id).catch(recordError)

export interface DepositInfoRow {
  label: string
  value?: string | number
  /** An amount and its asset. */
  duoValue?: { primary: string; secondary: string }
  /** Explains the row. */
  onPress?: () => void
}

/** What a deposit by the chosen method costs, and what it has to be. */
export const useDepositInfo = (assetId: string) => {
  const { t } = useTranslation()
  const { navigate } = useNavigation()
  const method = useSDKMethodOfScreen({ assetId, mode: FundingMode.Deposit })
  const { minAmount, maxAmountDetails } = method?.calculatedLimits.data ?? {}
  const maxAmount = maxAmountDetails?.maxAmountFromMethod
  const confirmations = method && getNetworkInfo(method.models.method)?.confirmations
  const { feeEquation: fee, processingTime } = method?.texts ?? {}
  const isLightning = method?.flowKey === FundingFlowKey.BitcoinLightningDeposit
  const separator = useDecimalSeparator()
  /** In short, as people say it: "0.1 BTC". */
  const write = (amount: NumberValue) => ({
    primary: String(amount).replace('.', separator),
    secondary: getCommonAssetName(assetId),
  })

  const explainFee = () =>
    navigate(Routes.FundingInfoPanel, {
      titleText: t('Funding.depositDetails.depositFee'),
      bodyTextI18n: 'Funding.depositDetails.depositFeeDescription',
      bodyTextI18nValues: { fee },
      learnMoreArticle: TAXED.includes(assetId) ? { id: LUNA_FEE_ARTICLE_ID, hash: 'taxburn' } : undefined,
    })
  const explain = (titleText: string, bodyText: string, articleId: string) => () =>
    navigate(Routes.FundingInfoPanel, {
      titleText,
      bodyText,
      buttonText: t('Shared.learnMore'),
      onPress: openArticle(articleId),
    })

  const minimum = t('Funding.depositDetails.minDeposit')
  const time = t('Funding.depositDetails.processingTime')
  const rows: readonly (DepositInfoRow | false | undefined)[] = [
    method && {
      label: t('Funding.depositDetails.fee'),
      value: fee,
      onPress: method.fees.hasAnyFees ? explainFee : undefined,
    },
    !isLightning &&
      minAmount?.gt(0) && {
        label: minimum,
        duoValue: write(minAmount),
        onPress: explain(minimum, t('Funding.depositDetails.minDepositBody'), DEPOSIT_MINIMUM_ARTICLE_ID),
      },
    isLightning &&
      maxAmount?.gt(0) && {
        label: t('Funding.depositDetails.maxDeposit'),
        duoValue: write(maxAmount),
      },
    !!confirmations && { label: t('Funding.depositDetails.confirmationsRequired'), value: confirmations },
    !!processingTime && {
      label: time,
      value: processingTime,
      onPress: confirmations
        ? explain(time, t('Funding.depositDetails.processingTimeBody'), PROCESSING_TIME_ARTICLE_ID)
        : undefined,
    },
    isLightning && {
      label: t('Funding.bitcoinLightning.expiresIn'),
      value: t('Funding.bitcoinLightning.depositExpiration'),
    },
  ]
  return { depositInfoList: rows.filter(row => !!row) }
}
