/*
 * Shows Notification in its tones, with parts left out, with buttons, and over content. The
 * handlers do nothing, so dismissing a notice doesn't remove it from the gallery. Captions between
 * the groups are plain Text, as the whole gallery is one column and doesn't use Specimens.
 */
import { CheckCircle } from '../icons/CheckCircle'
import { Warning } from '../icons/Warning'
import { Layout } from '../layout'
import { Notification, type NotificationTone } from '../notification'
import { FoundationText, Text } from '../text'

const TONES: NotificationTone[] = ['primary', 'neutral', 'positive', 'negative', 'warning', 'info']
/**
 * Long enough to run over several lines on a narrow screen, which shows how the icon, the dismiss
 * control and the buttons sit beside wrapped text.
 */
const LONG =
  'Your available margin doesn’t cover this order. Lower the amount, add funds or close a position, then try again.'

const noop = () => {}
/**
 * Without as const, 'none' would widen to string and no longer fit a union of emphasis names. The
 * first button leaves emphasis out and so gets the default.
 */
const BUTTONS = [
  { text: 'Deposit', onPress: noop },
  { text: 'Later', emphasis: 'none' as const, onPress: noop },
]

/**
 * renderTextWithLink receives the text type from Notification and passes it on to FoundationText,
 * so the link is set in the same type as the notice chose. Hard-coding a type there would let the
 * two drift apart.
 */
export const NotificationGallery = () => (
  <Layout gap={5}>
    {TONES.map(tone => (
      <Notification
        key={tone}
        tone={tone}
        icon={Warning}
        title={`Tone ${tone}`}
        text={LONG}
        onDismiss={noop}
      />
    ))}
    <Text type="caption1" tone="neutral">
      title alone, text alone, with a link, pressable
    </Text>
    <Notification icon={CheckCircle} title="Copied" tone="positive" />
    <Notification tone="warning" text="Live data is delayed. We’re reconnecting you." />
    <Notification
      tone="info"
      renderTextWithLink={type => (
        <>
          Trading is paused. <FoundationText type={type}>Read the news</FoundationText>
        </>
      )}
    />
    <Notification
      tone="negative"
      title="Not enough margin"
      text={LONG}
      onPress={noop}
      onDismiss={noop}
      addon="12:30"
    />
    <Text type="caption1" tone="neutral">
      buttons stacked and inline
    </Text>
    <Notification title="Add funds" text={LONG} icon={Warning} buttonPropsList={BUTTONS} onDismiss={noop} />
    <Notification
      tone="neutral"
      direction="inline"
      title="Price alerts"
      text="Off"
      buttonPropsList={[{ text: 'Turn on', onPress: noop }]}
    />
    <Text type="caption1" tone="neutral">
      over content: solid and blurred
    </Text>
    <Notification tone="negative" icon={Warning} title="Order canceled" text={LONG} zimHasSolidBackground />
    <Notification
      tone="primary"
      icon={Warning}
      title="Order placed"
      text="Buy 0.5 BTC at 60,000 USD"
      zimHasBlurBackground
    />
  </Layout>
)
