import { useTranslation } from 'react-i18next'
import { getCommonAssetName } from '@veltra/api/assetNames'
import { NumberSummarizer } from '@veltra/app-shared/formatting'
import { Text } from '@veltra/design/text'
import { ZimTextDuo } from '@veltra/design/text-duo'
import { useParameterizedSelector } from '@veltra/framework/hooks'
import { useMarketParams } from '../hooks/useMarketParams'
import { useSummaries } from '../hooks/useSummaries'
import { useWeekFailure } from './useWeekFailure'
import { useVolumeSummary } from './useVolumeSummary'
import { ValueSkeleton } from './ValueRow'

interface VolumeProps {
  volume?: number
  volumeInQuote?: number
  markPrice?: number
}

/** What was paid, and in parentheses what changed hands. */
const Volume = ({ volume, volumeInQuote, markPrice }: VolumeProps) => {
  const { t } = useTranslation()
  const { baseSymbol: base, quoteSymbol: quote } = useMarketParams()
  const texts = useVolumeSummary({ base, quote, volume, volumeInQuote, markPrice })
  if (volume === undefined) return <ValueSkeleton />
  return (
    <Text tone="neutral" textAlign="right">
      {texts.currentVolume
        ? `${texts.currentVolume} (${texts.baseVolume ?? 0})`
        : t('AssetPairDetails.Header.noValueChange')}
    </Text>
  )
}

export const Volume24 = ({ volume, volumeInQuote }: Omit<VolumeProps, 'markPrice'>) => (
  <Volume volume={volume} volumeInQuote={volumeInQuote} />
)

/** Of an average day of the last week. */
export const Volume1W = ({ markPrice }: Pick<VolumeProps, 'markPrice'>) => {
  const { week } = useSummaries()
  // Reads as no value, for which there is no skeleton.
  const missing = useWeekFailure().hasFailed ? 0 : undefined
  return <Volume volume={week?.volume ?? missing} markPrice={markPrice} />
}

export const OpenInterest = ({ asset, openInterest }: { asset: string; openInterest: number }) => {
  const summarize = useParameterizedSelector(NumberSummarizer, { base: asset })
  return (
    <ZimTextDuo
      textAlign="right"
      tone="neutral"
      primaryText={summarize(openInterest)}
      secondaryText={getCommonAssetName(asset)}
    />
  )
}
