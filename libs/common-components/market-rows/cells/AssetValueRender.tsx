import { Text } from '@veltra/design/text'
import { TextBox } from '../../skeleton/shapes'

/** The line below a market's name. Without a value it shows that one is coming. */
export const AssetValueRender = ({ value, testID }: { value?: string; testID?: string }) =>
  value === undefined ? (
    <TextBox type="body2" width={40} />
  ) : (
    <Text type="body2" tone="neutral" numberOfLines={1} testID={testID}>
      {value}
    </Text>
  )
