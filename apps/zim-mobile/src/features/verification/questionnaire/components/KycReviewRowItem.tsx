import { Edit } from '@veltra/design/icons/Edit'
import { ListItem } from '@veltra/design/list-item'

interface KycReviewRowItemProps {
  questionText: string
  answerText: string
  index: number
  onPress: (index: number) => void
  showDivider?: boolean
}

/** An answer that can be changed. */
export const KycReviewRowItem = ({
  questionText,
  answerText,
  index,
  onPress,
  showDivider,
}: KycReviewRowItemProps) => (
  <ListItem onPress={() => onPress(index)} showDivider={showDivider}>
    <ListItem.Left>
      <ListItem.LeftPrimaryLabel wrap>{questionText}</ListItem.LeftPrimaryLabel>
      <ListItem.SecondaryLabel wrap>{answerText}</ListItem.SecondaryLabel>
    </ListItem.Left>
    <ListItem.Right>
      <Edit size="sm" tone="neutral" />
    </ListItem.Right>
  </ListItem>
)
