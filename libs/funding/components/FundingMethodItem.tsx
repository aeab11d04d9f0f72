/*
 * Draws a card with icon, title and, below them, either the facts about the method or a notice
 * that the amount is over its limit. `isUnavailable` switches more than the text: the card also
 * loses its press, and the limit moves from a badge into the sentence.
 */
import { useTranslation } from 'react-i18next'
import { Badge } from '@veltra/design/badge'
import { Card } from '@veltra/design/card'
import { CircleIcon } from '@veltra/design/circle-icon'
import type { IconComponent } from '@veltra/design/icons/core/createIconComponent'
import { Layout } from '@veltra/design/layout'
import { LoadingSpinner } from '@veltra/design/loading'
import { Text } from '@veltra/design/text'
import { buildConfig } from '@veltra/framework/buildConfig'
import { useNavigation } from '@veltra/navigation/useNavigation'

export interface FundingMethodItemProps {
  title: string
  description?: string
  waitingTime?: string
  fee?: string
  limit?: string
  icon?: IconComponent
  /**
   * Ignored while `isUnavailable`. `isBusy` only adds a spinner and doesn't block it, so a second
   * press has to be dealt with by the caller.
   */
  onPress?: () => void
  /** The app still finds out what the press leads to. */
  isBusy?: boolean
  /** The amount that the user has typed is more than the method takes. */
  isUnavailable?: boolean
}

const OverLimit = ({ limit }: Pick<FundingMethodItemProps, 'limit'>) => {
  const { t } = useTranslation()
  return (
    <Text type="body2" tone="neutral">
      {`${t('Funding.exceedsLimit', { limit })} `}
      <Text
        type="body2"
        tone="neutral"
        textDecorationLine="underline"
        accessibilityRole="link"
        onPress={useNavigation().goBack}
      >
        {t('Funding.smallerAmount')}
      </Text>
    </Text>
  )
}

/**
 * Missing facts leave no empty badge: undefined, "1%" and "" give just one. The text is also the
 * key, so the facts of one method have to differ.
 */
const Facts = ({ description, waitingTime, fee, limit }: FundingMethodItemProps) => (
  <>
    {!!description && <Text type="body2">{description}</Text>}
    <Layout horizontal wrap gap={3}>
      {[waitingTime, fee, limit].map(
        fact => !!fact && <Badge key={fact} tone="neutral" size="md" text={fact} />,
      )}
    </Layout>
  </>
)

/** A way in which a currency can come or go. */
export const FundingMethodItem = (props: FundingMethodItemProps) => {
  const { title, icon, onPress, isBusy, isUnavailable = false } = props
  // An accessible card is one element to assistive technology, which hides what is inside it. An
  // unavailable card must not be one, or the link to a smaller amount couldn't be reached.
  return (
    <Card accessible={!isUnavailable && !buildConfig.E2E_MODE} onPress={isUnavailable ? undefined : onPress}>
      <Layout gap={4}>
        <Layout horizontal align="center" gap={4}>
          {icon && <CircleIcon icon={icon} />}
          <Layout flex>
            <Text type="heading5" accessibilityRole="text" aria-level={undefined}>
              {title}
            </Text>
          </Layout>
          {isBusy && <LoadingSpinner />}
        </Layout>
        {isUnavailable ? <OverLimit {...props} /> : <Facts {...props} />}
      </Layout>
    </Card>
  )
}
