import { useTranslation } from 'react-i18next'
import { NumberSummarizer } from '@veltra/app-shared/formatting'
import { useParameterizedSelector } from '@veltra/framework/hooks'

/** Writes what a market has traded in few characters. */
export const useVolumeText = (assetPairId: string) => {
  const { t } = useTranslation()
  const summarize = useParameterizedSelector(NumberSummarizer, { base: assetPairId })
  return (volume: number) => t('Markets.assetValues.volume', { volume: volume === 0 ? 0 : summarize(volume) })
}
