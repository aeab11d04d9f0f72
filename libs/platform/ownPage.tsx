import { Fragment, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { Linking, type StyleProp, type ViewStyle } from 'react-native'
import { WebView } from 'react-native-webview'
import { toPageScript, type PageCall } from './pageCall'

/** Does nothing while the page isn't there, or doesn't offer the function. */
export type OwnPageHandle = { call: (call: PageCall) => void }

export type OwnPageProps = {
  ref?: Ref<OwnPageHandle>
  /** Phones get the document itself, browsers its address. */
  page: string
  /** The exchange's address: the page may ask it as if it came from there. */
  origin: string
  /** What the page's scripts find when they start. Later changes reach the page by calls. */
  globals: Readonly<Record<string, unknown>>
  title: string
  userAgent: string
  scrollEnabled?: boolean
  /** Takes the texts that the page posts. */
  onMessage: (message: string) => void
  style?: StyleProp<ViewStyle>
}

const Page = ({
  ref,
  page,
  origin,
  globals,
  title,
  userAgent,
  scrollEnabled,
  onMessage,
  onGone,
  style,
}: OwnPageProps & { onGone: () => void }) => {
  const view = useRef<WebView>(null)
  // Scripts that come before the page's own are lost, so they wait.
  const early = useRef<string[] | undefined>([])
  const run = (script: string) => view.current?.injectJavaScript(script)
  const start = () => {
    early.current?.forEach(run)
    early.current = undefined
  }
  useImperativeHandle(ref, () => ({
    call(call) {
      const script = toPageScript(call)
      if (early.current) early.current.push(script)
      else run(script)
    },
  }))
  // Android runs scripts for the start of a page too late at times. In the document they always come first.
  const [source] = useState(() => ({
    html: page.replace('<head>', () => `<head><script>${toPageScript({ globals })}</script>`),
    baseUrl: origin,
  }))
  return (
    <WebView
      ref={view}
      source={source}
      onLoadEnd={start}
      onMessage={({ nativeEvent }) => onMessage(nativeEvent.data)}
      onContentProcessDidTerminate={onGone}
      onRenderProcessGone={onGone}
      originWhitelist={['*']}
      onShouldStartLoadWithRequest={({ url, isTopFrame }) => {
        const isPage = url.startsWith('about:') || url.replace(/\/$/, '') === origin.replace(/\/$/, '')
        if (!isPage && isTopFrame) void Linking.openURL(url)
        return isPage
      }}
      setSupportMultipleWindows={false}
      androidLayerType="hardware"
      nestedScrollEnabled
      scrollEnabled={scrollEnabled}
      bounces={false}
      userAgent={userAgent}
      accessible
      accessibilityLabel={title}
      style={style}
    />
  )
}

/** A page that ships with the app, and works together with it. Another page takes the place of the first. */
export const OwnPage = (props: OwnPageProps) => {
  // A phone that runs out of memory ends the page and leaves its view blank.
  const [life, setLife] = useState(0)
  return (
    <Fragment key={life}>
      <Page key={props.page} {...props} onGone={() => setLife(life + 1)} />
    </Fragment>
  )
}
