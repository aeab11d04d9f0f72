/*
 * Shows a warning notification whose translated sentence names the bank and holds a link. `Trans`
 * matches `components` to the text by position, so their order must fit the translation.
 */
import { Trans } from 'react-i18next'
import { Info } from '@veltra/design/icons/Info'
import { Notification, type NotificationProps } from '@veltra/design/notification'
import { Text } from '@veltra/design/text'

/**
 * The other notification props are spread last, after the fixed ones, so a caller can replace even
 * the icon or the tone.
 */
type BankRequiresReauthorizationBannerProps = NotificationProps & {
  /** Of the bank. */
  name: string
  itemId: string
  onReauthorizePress: (itemId: string) => void
}

/** Says that the exchange may no longer ask this bank for money, and how to change that. */
export const BankRequiresReauthorizationBanner = ({
  name,
  itemId,
  onReauthorizePress,
  ...props
}: BankRequiresReauthorizationBannerProps) => (
  <Notification
    icon={Info}
    tone="warning"
    zimHasBlurBackground
    renderTextWithLink={() => (
      <Trans
        i18nKey="Funding.plaid.bankAuthorizationExpired"
        values={{ name }}
        components={[
          <Text key="text" type="body2" tone="warning" />,
          <Text
            key="link"
            type="body2"
            accessibilityRole="link"
            onPress={() => onReauthorizePress(itemId)}
          />,
        ]}
      />
    )}
    {...props}
  />
)
