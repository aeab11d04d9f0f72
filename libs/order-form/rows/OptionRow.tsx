import type { ReactNode } from 'react'
import { useTranslation } from 'react-i18next'
import { LabelWithTooltip, type LabelWithTooltipProps } from '@veltra/common-components/label-with-tooltip'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { HEIGHT_ROW } from './constants'

export interface OptionRowProps extends Pick<
  LabelWithTooltipProps,
  'tooltipLinkText' | 'tooltipLinkSupportArticleId' | 'isUsingBottomSheet' | 'product'
> {
  /** Keys of the texts. Without a tooltip there is nothing to press. */
  label: string
  tooltip?: string
  tooltipEvent?: string
  /** The control, or the value. */
  children?: ReactNode
}

/** One line of an order form: what it is about, which a press explains, and what was chosen. */
export const OptionRow = ({
  label,
  tooltip,
  tooltipEvent = 'Order Form - Help disclosure pressed',
  children,
  ...tooltipProps
}: OptionRowProps) => {
  const { t } = useTranslation()
  return (
    <Layout horizontal align="center" justify="between" gap={4} style={{ minHeight: HEIGHT_ROW }}>
      <Layout shrink>
        {tooltip ? (
          <LabelWithTooltip
            labelText={label}
            tooltipText={tooltip}
            openTooltipEvent={tooltipEvent}
            withLine
            {...tooltipProps}
          />
        ) : (
          <Text tone="neutral">{t(label)}</Text>
        )}
      </Layout>
      {children}
    </Layout>
  )
}
