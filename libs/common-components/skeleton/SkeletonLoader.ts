import { Box } from './Box'
import { ListItem, Notification } from './composites'
import { Badge, Button, IconButton, Input, TabButton } from './controls'
import { AssetIcon, CircleIcon, TextBox, ZimAssetPair } from './shapes'

/** Stands in for content that is still loading, with variants as large as the real thing, so that nothing jumps. */
export const SkeletonLoader = Object.assign(Box, {
  Text: TextBox,
  AssetIcon,
  CircleIcon,
  ZimAssetPair,
  Button,
  IconButton,
  Input,
  Badge,
  TabButton,
  ListItem,
  Notification,
})
