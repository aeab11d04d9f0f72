/*
 * Turns a deposit method into lines with icons: network warnings first, then the minimum, the
 * maximum if there is one, and the processing time if it is known. The warnings come from
 * configuration looked up by asset and method name, the limits from the record itself. The lines
 * are returned in a fragment, so the gaps between them are up to the layout around them.
 */
import type { ReactNode } from 'react'
import { Trans, useTranslation } from 'react-i18next'
import { useSelector } from 'react-redux'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { appLanguageSelector } from '@veltra/app-shared/appShared'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Clock } from '@veltra/design/icons/Clock'
import { Coin } from '@veltra/design/icons/Coin'
import { Deposit } from '@veltra/design/icons/Deposit'
import { FileText2 } from '@veltra/design/icons/FileText2'
import { Globe } from '@veltra/design/icons/Globe'
import { Warning } from '@veltra/design/icons/Warning'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { openSupportService } from '@veltra/support/openSupportService'
import { getNetworkProcessingTime } from '../details/networkTime'
import { FundingMode } from '../fundingMode'
import { NetworkWarning } from '../methods/kinds'
import { getNetworkInfo } from '../methods/methodRecord'
import type { FundingMethodRecord } from '../methods/types'
import { useFundingSDKMethodConfig } from '../sdk/flags'

const Line = ({ icon, children }: { icon: IconComponent; children: ReactNode }) => (
  <Layout horizontal align="center" gap={4}>
    <CircleIcon icon={icon} size="md" />
    <Layout flex>
      <Text type="body2">{children}</Text>
    </Layout>
  </Layout>
)

/**
 * Also decides which warnings are shown at all: one without an icon here is skipped. A new kind
 * needs an entry here and a text under `DEPOSITS.WARNINGS`.
 */
const ICONS: Readonly<Record<string, IconComponent | undefined>> = {
  [NetworkWarning.DEPOSIT_MAIN_WARNING]: Globe,
  [NetworkWarning.DEPOSIT_WARNING_NETWORK_WITH_MEMO]: FileText2,
  [NetworkWarning.DEPOSIT_WARNING_NETWORK_WITH_TAG]: FileText2,
  [NetworkWarning.DEPOSIT_WARNING_NETWORK_IS_ETH_ON_POLYGON]: Coin,
  [NetworkWarning.DEPOSIT_WARNING_NETWORK_IS_USDC_ON_ARBITRUM]: Globe,
  [NetworkWarning.DEPOSIT_WARNING_SMART_CONTRACT]: Warning,
}

const SMART_CONTRACT_ARTICLE = 'simplifying-ethereum-ecosystem-based-deposits'
const learnMore = () => void openSupportService.openArticle(SMART_CONTRACT_ARTICLE)

interface InstructionLinesProps {
  asset: string
  formatAsset: (amount: string) => string
  method: FundingMethodRecord
  /** Where more is known than what the network takes. */
  processingTime?: string
}

/** What the remote configuration warns of. */
const NetworkWarnings = ({ asset: assetId, method }: Pick<InstructionLinesProps, 'asset' | 'method'>) => {
  const { t } = useTranslation()
  const choice = { mode: FundingMode.Deposit, asset: assetId, method: method.name }
  // No configured warnings means an empty list, and no lines are drawn.
  const { warnings = [] } = useFundingSDKMethodConfig(choice)
  const values = { asset: getCommonAssetName(assetId), network: getNetworkInfo(method)?.network }
  return warnings.map(warning => {
    const icon = ICONS[warning]
    if (!icon) return null
    // The code of the warning is the last part of the translation key too, so renaming it means
    // renaming the text. The smart contract text goes through `Trans` because it holds a link, and
    // gets no `values`; the others can name the asset and the network.
    const key = `DEPOSITS.WARNINGS.${warning}`
    return (
      <Line key={warning} icon={icon}>
        {warning === NetworkWarning.DEPOSIT_WARNING_SMART_CONTRACT ? (
          <Trans
            i18nKey={key}
            components={[
              <Text key="text" type="body2" />,
              <Text key="link" tone="brand" accessibilityRole="link" onPress={learnMore} />,
            ]}
          />
        ) : (
          t(key, values)
        )}
      </Line>
    )
  })
}

export const InstructionLines = ({ asset, formatAsset, method, processingTime }: InstructionLinesProps) => {
  const { t } = useTranslation()
  const language = useSelector(appLanguageSelector)
  // Without limits both are undefined. `Number(undefined)` is NaN, which is not above 0, so the
  // line says that there is no minimum; "0" gives the same. "0.001" passes the test and goes to
  // `formatAsset` as the original text, as the number serves only for the comparison.
  const { minimum, maximum } = (method.limits ?? {}) as { minimum?: string; maximum?: string }
  // Only null or undefined falls back to the time of the network. An empty text is kept and leaves
  // the line out.
  const time = processingTime ?? getNetworkProcessingTime(method, language).formattedNetworkProcessingTime
  return (
    <>
      <NetworkWarnings asset={asset} method={method} />
      <Line icon={Deposit}>
        {Number(minimum) > 0
          ? t('DEPOSITS.INFO.DEPOSIT_MINIMUM', { amount: formatAsset(minimum ?? '') })
          : t('DEPOSITS.INFO.DEPOSIT_MINIMUM_NONE')}
      </Line>
      {!!maximum && (
        <Line icon={Deposit}>{t('DEPOSITS.INFO.DEPOSIT_MAXIMUM', { amount: formatAsset(maximum) })}</Line>
      )}
      {!!time && <Line icon={Clock}>{t('DEPOSITS.INFO.PROCESSING_TIME', { time })}</Line>}
    </>
  )
}
