/*
 * Shows banners with texts alone, with short and with long buttons, and with an icon and more
 * content at the end.
 */
import { CircleIcon } from '../circle-icon'
import { ConsumerBanner, type BannerButton } from '../consumer-banner'
import { Gift } from '../icons/Gift'
import { Layout } from '../layout'
import { Specimens } from './Specimens'

/**
 * Gives a banner a dismiss handler while the gallery keeps showing it.
 */
const ignore = () => undefined

const SHORT: BannerButton[] = [{ text: 'Invite' }, { text: 'Later', emphasis: 'none' }]
/**
 * Longer than the other pair, to show what the banner does with buttons that need more room.
 */
const LONG: BannerButton[] = [
  { text: 'Invite your friends now' },
  { text: 'Read the conditions first', emphasis: 'medium' },
]

/**
 * Shared by the first three banners; the last has a title but no text.
 */
const TEXTS = {
  title: 'Invite a friend',
  text: 'You both get 10 USD when your friend has traded for 100 USD.',
}

export const ConsumerBannerGallery = () => (
  <Specimens title="texts; buttons; an icon and more at the end">
    <Layout flex gap={5}>
      <ConsumerBanner {...TEXTS} />
      <ConsumerBanner {...TEXTS} buttonPropsList={SHORT} onDismiss={ignore} />
      <ConsumerBanner {...TEXTS} buttonPropsList={LONG} onDismiss={ignore} />
      <ConsumerBanner
        title="Invite a friend"
        icon={<CircleIcon icon={Gift} size="lg" />}
        endContainer={<CircleIcon icon={Gift} size="xl" spacingEnd={7} />}
        buttonPropsList={SHORT}
      />
    </Layout>
  </Specimens>
)
