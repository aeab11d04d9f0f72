import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import type { TextTone } from '@veltra/design/text'
import { DashedText, HorizontalInfoRow } from '../info-rows'

interface Details {
  loading?: boolean
  tone?: TextTone
  /** Explains the label. */
  onPress?: () => void
}

/** What the user should know beside the amount: the key of a label, and what it says here. */
export type AmountInfo = readonly [labelKey: string, value: ReactNode, details?: Details]

export const AmountInfoRow = ({ info: [labelKey, value, details] }: { info: AmountInfo }) => {
  const { t } = useTranslation()
  const label = t(labelKey)
  return (
    <HorizontalInfoRow
      left={
        details?.onPress ? (
          <DashedText type="body2" tone="neutral" onPress={details.onPress}>
            {label}
          </DashedText>
        ) : (
          label
        )
      }
      right={value}
      rightTone={details?.tone}
      loading={details?.loading}
    />
  )
}
