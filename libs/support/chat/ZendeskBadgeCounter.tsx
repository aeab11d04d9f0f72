import { Badge } from '@veltra/design/badge'
import { useUnreadMessageCount } from './useUnreadMessageCount'

/** Marks the way to the chat while there is something new in it. */
export const ZendeskBadgeCounter = () => {
  const count = useUnreadMessageCount()
  return count > 0 && <Badge tone="negative" emphasis="high" size="md" text={String(count)} />
}
