/*
 * Shows rows that pair a label with a value, and texts that respond to a press. The samples cover
 * plain text, an element in place of the value, a value that is still loading, and texts too long
 * for their row. Nothing here keeps state.
 */
import { Badge } from '@veltra/design/badge'
import { Specimens } from '@veltra/design/gallery/Specimens'
import { Layout } from '@veltra/design/layout'
import { CopiableText, DashedText, HorizontalInfoRow, ListSummaryItem } from '../info-rows'

/**
 * Long enough to need shortening: the row gives it half the width and one line, and cuts it in the
 * middle so that both ends stay readable.
 */
const ADDRESS = 'bc1qar0srrr7xfkvy5l643lydnw9re59gtzzwf5mdq'
const LABEL = 'Maintenance margin'
const COPY = 'Copy address'

/**
 * Makes labels pressable without an effect.
 */
const ignore = () => undefined

/**
 * The last summary row is marked as such by hand, so a row added after it has to take over the
 * mark.
 */
export const InfoRowGallery = () => (
  <>
    <Specimens title="label and value, loading">
      <Layout flex gap={4}>
        <HorizontalInfoRow left="Annual rate" right="4.5%" />
        <HorizontalInfoRow left="Processing time" loading />
        <HorizontalInfoRow left="Status" right={<Badge text="Pending" tone="warning" size="md" />} />
        <HorizontalInfoRow
          left="Address"
          right={ADDRESS}
          rightMaxWidth="50%"
          rightNumberOfLines={1}
          rightEllipsizeMode="middle"
        />
      </Layout>
    </Specimens>
    <Specimens title="summary, with labels that a press explains">
      <Layout flex>
        <ListSummaryItem label="Order value" value="1,284.50 USD" />
        <ListSummaryItem label="Liquidation price" value="48,120.00 USD" onLabelPress={ignore} />
        <ListSummaryItem
          label="Margin that stays free after this order"
          value="1,048,120.00 USD"
          onLabelPress={ignore}
        />
        <ListSummaryItem label="Time in force" value="Good till cancelled" isLast />
      </Layout>
    </Specimens>
    <Specimens title="dashed text, copiable text">
      <DashedText onPress={ignore}>{LABEL}</DashedText>
      <CopiableText value={ADDRESS} type="body2" tone="brand">
        {COPY}
      </CopiableText>
    </Specimens>
  </>
)
