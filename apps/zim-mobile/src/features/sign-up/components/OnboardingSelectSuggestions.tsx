import { Button } from '@veltra/design/button'
import { Layout } from '@veltra/design/layout'

interface OnboardingSelectSuggestionsProps {
  options: readonly string[]
  onSelect: (option: string) => void
}

/** What the user may want to type next. */
export const OnboardingSelectSuggestions = ({ options, onSelect }: OnboardingSelectSuggestionsProps) => (
  <Layout horizontal wrap gap={3}>
    {options.map(option => (
      <Button key={option} size="sm" emphasis="medium" text={option} onPress={() => onSelect(option)} />
    ))}
  </Layout>
)
