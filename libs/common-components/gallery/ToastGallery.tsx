import { View } from 'react-native'
import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'
import { Toast, ToastService, type NotificationProps } from '../toast'
import { DeprecatedToast } from '../toast/DeprecatedToast'

const MESSAGES: readonly NotificationProps[] = [
  { title: 'Copied', tone: 'positive' },
  { title: 'Order placed: OX1K2', text: 'Buy 0.5 BTC at 60,000 USD', onPress: () => {} },
  {
    title: 'Not enough margin',
    text: 'Your available margin doesn’t cover this order. Lower the amount, add funds or close a position.',
    tone: 'negative',
  },
  { title: 'Price alert', text: 'BTC/USD rose above 65,000', tone: 'warning' },
]

/** Two of them stand side by side, so the later one shows the toasts of both. */
export const ToastGallery = () => (
  <View style={{ minHeight: 360 }}>
    <Layout gap={4} style={{ paddingTop: 140 }}>
      {MESSAGES.map(message => (
        <Button
          key={message.title}
          text={message.title}
          size="md"
          emphasis="medium"
          onPress={() => ToastService.show(message)}
        />
      ))}
      <DeprecatedToast width="auto" text="A notice that stands in its place" showInfoIcon />
    </Layout>
    <Toast.Modal />
    <Toast.Controller />
  </View>
)
