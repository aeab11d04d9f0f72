import { useState } from 'react'
import { Badge } from '@veltra/design/badge'
import { CircleIcon } from '@veltra/design/circle-icon'
import { Key } from '@veltra/design/icons/Key'
import { Support } from '@veltra/design/icons/Support'
import { Trash } from '@veltra/design/icons/Trash'
import { Layout } from '@veltra/design/layout'
import { Switch } from '@veltra/design/switch'
import { Text } from '@veltra/design/text'
import type { VerificationStatus } from '@veltra/onboarding/verification'
import { AccountContainer } from '@veltra/user-account/rows/AccountContainer'
import { AccountSectionItem } from '@veltra/user-account/rows/AccountSectionItem'
import { VerificationStatusBadge } from '../components/VerificationStatusBadge'
import { ThemeItem } from '../settings/components/ThemeItem'

const doNothing = () => undefined

const STATUSES: readonly VerificationStatus[] = ['notStarted', 'actionRequired', 'pending', 'failed']
const THEMES = [undefined, 'base', 'dark'] as const

const Note = ({ text }: { text: string }) => (
  <Text type="body2" tone="neutral">
    {text}
  </Text>
)

export const AccountRowGallery = () => {
  const [isOn, setIsOn] = useState(true)
  const [theme, setTheme] = useState<(typeof THEMES)[number]>()
  return (
    <Layout gap={5}>
      <AccountContainer title="A group of rows">
        <AccountSectionItem
          left={<CircleIcon icon={Support} />}
          title="Leads somewhere"
          right={<Badge tone="negative" emphasis="high" size="md" text="2" />}
          onPress={doNothing}
        />
        <AccountSectionItem
          left={<CircleIcon icon={Key} />}
          title="With a subtitle"
          titleType="label1"
          badgeTitle={<Badge tone="neutral" size="md" text="New" />}
          subtitle={<Note text="What the row is about" />}
          onPress={doNothing}
        />
        <AccountSectionItem
          title="A title that is too long for its row is cut"
          right={<Note text="Value" />}
          onPress={doNothing}
        />
        <AccountSectionItem
          title="A choice"
          right={<Switch selected={isOn} onChange={setIsOn} accessibilityLabel="A choice" />}
        />
        <AccountSectionItem
          isLastItem
          left={<CircleIcon icon={Trash} tone="negative" />}
          title="The last of its group"
          onPress={doNothing}
        />
      </AccountContainer>
      <AccountContainer title="How far the user is verified">
        {STATUSES.map(status => (
          <AccountSectionItem
            key={status}
            isLastItem={status === STATUSES.at(-1)}
            title={status}
            right={<VerificationStatusBadge verificationStatus={status} fullText />}
          />
        ))}
      </AccountContainer>
      <Layout horizontal gap={4}>
        {THEMES.map(name => (
          <ThemeItem
            key={name ?? 'automatic'}
            themeName={name}
            selected={name === theme}
            onPress={() => setTheme(name)}
          />
        ))}
      </Layout>
    </Layout>
  )
}
