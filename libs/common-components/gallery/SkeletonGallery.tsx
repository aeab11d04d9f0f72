import { View } from 'react-native'
import { AssetIcon } from '@veltra/design/asset-icon'
import { Badge } from '@veltra/design/badge'
import { Button, type ButtonSize } from '@veltra/design/button'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { IconButton } from '@veltra/design/icon-button'
import { Bell } from '@veltra/design/icons/Bell'
import { TextInput } from '@veltra/design/input'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import { SkeletonLoader } from '../skeleton'
import { TransactionListItemPlaceholder } from '../skeleton/TransactionListItemPlaceholder'

const SIZES: ButtonSize[] = ['xl', 'lg', 'md', 'sm', 'xs']

/** Each beside the control that it stands in for. */
export const SkeletonGallery = () => (
  <>
    <Specimens title="text">
      <Text type="heading3">{'Balance'}</Text>
      <SkeletonLoader.Text type="heading3" width={90} />
      <Text type="body2">{'Balance'}</Text>
      <SkeletonLoader.Text type="body2" width={50} />
      <SkeletonLoader width={120} height={12} />
    </Specimens>
    <Specimens title="button">
      {SIZES.map(size => (
        <Layout key={size} horizontal gap={2}>
          <Button size={size} text="Buy" emphasis="medium" />
          <SkeletonLoader.Button size={size} width={64} />
        </Layout>
      ))}
      <Button direction="vertical" text="Send" iconLeft={Bell} emphasis="medium" />
      <SkeletonLoader.Button direction="vertical" width={72} />
    </Specimens>
    <Specimens title="icons">
      <IconButton icon={Bell} size="lg" emphasis="medium" accessibilityLabel="Alerts" />
      <SkeletonLoader.IconButton size="lg" />
      <CircleIcon icon={Bell} />
      <SkeletonLoader.CircleIcon />
      <AssetIcon asset="XBT" size="lg" />
      <SkeletonLoader.AssetIcon />
      <SkeletonLoader.ZimAssetPair />
    </Specimens>
    <Specimens title="badge and tab">
      <Badge text="5x" size="md" />
      <SkeletonLoader.Badge size="md" width={32} />
      <SkeletonLoader.TabButton width={64} />
    </Specimens>
    <View>
      <TextInput label="Amount" value="" onChange={() => undefined} />
    </View>
    <SkeletonLoader.Input />
    <SkeletonLoader.Notification />
    <View>
      <SkeletonLoader.ListItem />
      <SkeletonLoader.ListItem />
      <TransactionListItemPlaceholder />
    </View>
  </>
)
