/*
 * Draws a translated notice in a given tone and, on request, makes the whole of it a link to the
 * status page. The callers decide whether and what to tell; nothing here reads the store.
 */
import { Trans } from 'react-i18next'
import { openInAppBrowser } from '@veltra/support/openInAppBrowser'
import { getFoundationalComponent } from '@veltra/design/Foundation'
import { Notification } from '@veltra/design/notification'
import { Text } from '@veltra/design/text'
import { Touchable } from '@veltra/design/touchable'

const BoldText = getFoundationalComponent(Text)

export type StatusTone = 'info' | 'warning' | 'negative'

const openStatusPage = () => void openInAppBrowser('status')

/** Tells how the exchange, a venue or a market is. */
export const StatusNotice = ({
  tone,
  textKey,
  values,
  opensStatusPage = false,
}: {
  tone: StatusTone
  textKey: string
  values?: Readonly<Record<string, string>>
  opensStatusPage?: boolean
}) => {
  // A translation marks its bold words with a `bold` tag, and these take the text type that
  // Notification hands over.
  const notice = (
    <Notification
      tone={tone}
      renderTextWithLink={linkType => (
        <Trans i18nKey={textKey} values={values} components={{ bold: <BoldText type={linkType} /> }} />
      )}
    />
  )
  // Without the link there is no wrapper, so screen readers aren't told of one. With it, an
  // opacity of 1 keeps the notice from fading under a press.
  if (!opensStatusPage) return notice
  return (
    <Touchable activeOpacity={1} accessibilityRole="link" onPress={openStatusPage}>
      {notice}
    </Touchable>
  )
}
