import { memo } from 'react'
import { ArrowDown } from '@veltra/design/icons/ArrowDown'
import { ArrowTop } from '@veltra/design/icons/ArrowTop'
import { Layout } from '@veltra/design/layout'
import { Text } from '@veltra/design/text'
import type { LoggedMessage } from '@veltra/web-socket/state/actions'

/** A snapshot of all markets would fill a hundred screens. */
const MOST_CHARACTERS = 5000

const shorten = (text: string) =>
  text.length > MOST_CHARACTERS ? `${text.slice(0, MOST_CHARACTERS)}…` : text

const PlainMessageRow = ({ version, isIncoming, message }: LoggedMessage) => (
  <Layout gap={1} spacingHorizontal={5} spacingVertical={3}>
    <Layout horizontal align="center" gap={1}>
      {isIncoming ? <ArrowDown size="xxs" tone="negative" /> : <ArrowTop size="xxs" tone="positive" />}
      <Text type="label3">{version}</Text>
    </Layout>
    <Text type="caption1">{shorten(JSON.stringify(message))}</Text>
  </Layout>
)

/** Rows stay as they are while new ones come in above them. */
export const MessageRow = memo(PlainMessageRow)
