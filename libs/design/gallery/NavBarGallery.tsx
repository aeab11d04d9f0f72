/*
 * Shows NavBar with a title between controls, with custom parts at the left, centre and right, and
 * with a search field below. The last case sits in a NavBarProvider that supplies a notice through
 * defaultTop, so the bar itself is not passed one. Navigation callbacks do nothing.
 */
import { useState, type ReactNode } from 'react'
import { Button } from '../button'
import { SearchInput } from '../input'
import { Layout } from '../layout'
import { NavBar, NavBarProvider } from '../nav-bar'
import { Text } from '../text'
import { Specimens } from './Specimens'

/**
 * Specimens puts its children in a wrapping row. The inner Layout gathers the bars into a single
 * child of that row, so they aren't laid out side by side as separate items.
 */
const Bar = ({ title, children }: { title: string; children: ReactNode }) => (
  <Specimens title={title}>
    <Layout flex>{children}</Layout>
  </Specimens>
)

const ignore = () => undefined

/**
 * An element built once at module level and handed to the provider. The bars of the other two
 * groups are outside that provider.
 */
const notice = (
  <Layout spacing={3} align="center">
    <Text type="caption1" tone="warning">
      You are offline
    </Text>
  </Layout>
)

/**
 * Holds the text because SearchInput is controlled here: without the state, typing would not come
 * back as value. The text filters nothing.
 */
const SearchBar = () => {
  const [text, setText] = useState('')
  return (
    <NavBar title="Markets" onClose={ignore}>
      <SearchInput
        placeholder="Search"
        value={text}
        onChange={setText}
        spacingHorizontal={5}
        spacingBottom={4}
      />
    </NavBar>
  )
}

export const NavBarGallery = () => (
  <>
    <Bar title="title between controls">
      <NavBar title="Deposit Bitcoin" subtitle="Lightning" onBack={ignore} onClose={ignore} />
      <NavBar title="Deposit" onBack={ignore} headerRight={<Text tone="brand">Help</Text>} onClose={ignore} />
      <NavBar title="Address for withdrawals of Bitcoin on Lightning" onBack={ignore} onClose={ignore} />
    </Bar>
    <Bar title="parts of its own at the left, in the centre and at the right">
      <NavBar
        headerLeft={
          <Layout spacingStart={5}>
            <Text type="label3" tone="neutral">
              Portfolio value
            </Text>
            <Text type="heading4">$12,480.55</Text>
          </Layout>
        }
        headerRight={<Button text="History" size="sm" emphasis="medium" tone="neutral" spacingEnd={5} />}
      />
      <NavBar onBack={ignore} headerCenter={<Text tone="neutral">BTC/USD · 1.2K BTC</Text>} />
    </Bar>
    <Bar title="with a field below, and a notice above that every bar shows">
      <NavBarProvider defaultTop={notice}>
        <SearchBar />
      </NavBarProvider>
    </Bar>
  </>
)
